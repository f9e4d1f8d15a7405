#pragma once

#include <functional>
#include <string>
#include <variant>
#include <vector>

namespace dov::java {

/// An argument of a call; texts travel as UTF-16, so emoji survive.
using Value = std::variant<std::monostate, bool, int, long long, float, double, std::string>;

/// Calls a static method of the app's Java side by class ("jp/velmora/pravutils/GAUtils"), name and signature
/// ("(Ljava/lang/String;I)V"). Where there is no virtual machine, class or method, nothing happens and the
/// answer is empty, which reads as false, 0 or "".
Value call(const std::string& className, const std::string& method, const std::string& signature,
           std::vector<Value> arguments = {});

std::string text(const Value& answer);
bool flag(const Value& answer);
long long number(const Value& answer);

/// A call that was asked for while no virtual machine ran; tests read them and may answer by class and
/// method.
struct Asked {
    std::string className;
    std::string method;
    std::vector<Value> arguments;
};
const std::vector<Asked>& asked();
void answerWith(const std::string& className, const std::string& method,
                std::function<Value(const std::vector<Value>&)> answer);
void forget();

/// The running machine (a JavaVM*), set by whoever started it.
void setMachine(void* machine);
bool hasMachine();

}  // namespace dov::java
