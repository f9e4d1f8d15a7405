#pragma once

#include <optional>
#include <string>
#include <type_traits>
#include <variant>
#include <vector>

namespace dov::java {

/// An argument or result of a Java method. Strings are passed as UTF-16, so emoji are preserved and invalid
/// bytes do no harm. An empty value as an argument is a null string.
using Value = std::variant<std::monostate, bool, int, float, std::string>;

namespace detail {

template <class T>
constexpr const char* code() {
    if constexpr (std::is_same_v<T, void>) {
        return "V";
    } else if constexpr (std::is_same_v<T, bool>) {
        return "Z";
    } else if constexpr (std::is_same_v<T, int>) {
        return "I";
    } else if constexpr (std::is_same_v<T, float>) {
        return "F";
    } else {
        static_assert(std::is_convertible_v<T, std::string>, "Java takes bool, int, float and texts");
        return "Ljava/lang/String;";
    }
}

template <class T>
Value value(const T& argument) {
    if constexpr (std::is_pointer_v<T>) {
        return argument ? Value(std::string(argument)) : Value();
    } else if constexpr (std::is_arithmetic_v<T>) {
        return argument;
    } else {
        return std::string(argument);
    }
}

}  // namespace detail

/// A Java class of the app, by its full path. Static methods are looked up by name, parameter types and
/// return type:
///
///     constexpr java::Class notification{"jp/velmora/pravutils/Notification"};
///     notification.call("showLocalNotification", text, delay, id);
///     if (ads.ask<bool>("canShowInterstitial", placement)) …
///
/// Only for the main thread. If a method is missing or throws, the call fails and the reason is in the log.
class Class {
  public:
    constexpr explicit Class(const char* fullPath) : path(fullPath) {}

    /// False if the call failed; then no callback will follow either.
    template <class... Arguments>
    bool call(const char* method, const Arguments&... arguments) const {
        return run<void>(method, arguments...).has_value();
    }
    /// Returns false, 0 or an empty string if the call failed.
    template <class Result, class... Arguments>
    Result ask(const char* method, const Arguments&... arguments) const {
        return tryToAsk<Result>(method, arguments...).value_or(Result());
    }
    /// Returns nothing if the call failed.
    template <class Result, class... Arguments>
    std::optional<Result> tryToAsk(const char* method, const Arguments&... arguments) const {
        const std::optional<Value> answer = run<Result>(method, arguments...);
        const Result* const given = answer ? std::get_if<Result>(&*answer) : nullptr;
        return given ? std::optional(*given) : std::nullopt;
    }

  private:
    template <class Result, class... Arguments>
    std::optional<Value> run(const char* method, const Arguments&... arguments) const {
        std::string signature = "(";
        ((signature += detail::code<std::decay_t<Arguments>>()), ...);
        return invoke(method, signature + ")" + detail::code<Result>(), {detail::value(arguments)...});
    }
    std::optional<Value> invoke(const char* method, const std::string& signature,
                                const std::vector<Value>& arguments) const;

    const char* path;
};

/// The path of this library, which Java has to load with System.load. A copy of the file would start a second
/// game.
std::string libraryFile();

// Without a JVM, as in most tests, every method counts as missing. The calls are recorded, and a test may
// stub them.

/// The calls since the last `forget`, at most 10,000, each in the form AdmobManager.loadInterstitial(2).
const std::vector<std::string>& asked();
/// Stubs a method: from now on it is found and returns this value.
void answerWith(const std::string& className, const std::string& method, Value answer = {});
void forget();

}  // namespace dov::java
