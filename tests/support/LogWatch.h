#pragma once

#include <string>
#include <vector>

namespace dov::tests {

// A test fails if an error is logged that it didn't expect. `main` installs this for all test programs.

/// Expects one error whose message contains this text, at any time during the test.
void expectError(const std::string& part);
/// Returns the errors since the last call. They no longer fail the test.
std::vector<std::string> takeErrors();

/// Adds this check to the test program.
void watchLog();

}  // namespace dov::tests
