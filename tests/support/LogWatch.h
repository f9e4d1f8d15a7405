#pragma once

#include <string>
#include <vector>

namespace dov::tests {

// A test fails if the game logs an error that the test didn't expect.

/// Expects one error whose message contains this text, at any time during the test.
void expectError(const std::string& part);
/// Returns the errors since the last call. They no longer fail the test.
std::vector<std::string> takeErrors();

/// Switches this check on. `main` calls it for all test programs.
void watchLog();

}  // namespace dov::tests
