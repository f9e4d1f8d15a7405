#pragma once

#include <cstdlib>
#include <functional>
#include <string>

#include "desktop/VirtualMachine.h"
#include "tests/support/GameTest.h"

namespace dov::tests {

/// A fixture whose tests share one real JVM. The name of its suite has to begin with `Jvm`.
template <class Fixture = GameTest>
class WithPhone : public Fixture {
  protected:
    static void SetUpTestSuite() { startPhone({}); }
    static void TearDownTestSuite() { delete phone; }

    /// Starts the JVM. For suites with their own `SetUpTestSuite`.
    static void startPhone(const virtualMachine::Settings& settings) {
        phone = new TemporaryFolder();
        virtualMachine::start({phone->path, std::getenv("DOVRELIN_PACK"), settings});
        ASSERT_TRUE(virtualMachine::join());
    }
    /// Changes a setting of the phone while `work` runs.
    static void with(const std::string& name, const std::string& value, const std::string& usual,
                     const std::function<void()>& work) {
        SCOPED_TRACE(name + "=" + value);
        virtualMachine::set(name, value);
        work();
        virtualMachine::set(name, usual);
    }

    /// Where the phone keeps its files.
    static inline TemporaryFolder* phone = nullptr;
};

}  // namespace dov::tests

using dov::tests::WithPhone;
