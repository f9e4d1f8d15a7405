/*
 * Collects the errors that are logged during a test and compares them with the expected ones when
 * it ends. The log listener fills one list, expectError() the other, and the end of the test
 * empties both, so that nothing reaches the next test.
 */
#include "tests/support/LogWatch.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <mutex>
#include <optional>

#include "engine/base/Log.h"

namespace dov::tests {
namespace {

std::mutex guard;  // worker threads log, too
std::vector<std::string> errors;
std::vector<std::string> expected;

/// Listens from before the fixture's construction until after its destruction.
class LogWatch : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override {
        listener.emplace([](log::Level level, const std::string& text) {
            if (level != log::Level::error) return;
            const std::lock_guard lock(guard);
            errors.push_back(text);
        });
    }

    void OnTestEnd(const testing::TestInfo&) override {
        // Stops listening before the list is taken.
        listener.reset();
        std::vector<std::string> left = takeErrors();
        for (const std::string& part : std::exchange(expected, {})) {
            const auto found =
                std::ranges::find_if(left, [&](const std::string& e) { return e.find(part) != e.npos; });
            EXPECT_NE(found, left.end()) << "no error was logged with: " << part;
            // An expectation uses up one error, so two equal errors need two expectations.
            if (found != left.end()) left.erase(found);
        }
        for (const std::string& error : left) ADD_FAILURE() << "an error was logged: " << error;
    }

    std::optional<log::Listener> listener;
};

}  // namespace

void expectError(const std::string& part) { expected.push_back(part); }

std::vector<std::string> takeErrors() {
    const std::lock_guard lock(guard);
    return std::exchange(errors, {});
}

// gtest owns the listener and calls the end events in reverse order, so failures added here come
// before the default printer reports the result.
void watchLog() { testing::UnitTest::GetInstance()->listeners().Append(new LogWatch); }

}  // namespace dov::tests
