#pragma once

#include <string>
#include <vector>

namespace dov::tests {

// Every test fails if an error was logged that it didn't expect. `main` installs that for all test programs.

/// Expects one error whose message contains this text, at any time during the test.
void expectError(const std::string& part);
/// Returns the errors since the last call. They no longer fail the test.
std::vector<std::string> takeErrors();

/// Adds the watch to the test program.
void watchLog();

}  // namespace dov::tests
