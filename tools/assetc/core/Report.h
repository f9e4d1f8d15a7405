#pragma once

#include <mutex>
#include <stdexcept>
#include <string>

namespace dov {

/// A position in the sources; line 0 means the whole file.
struct Place {
    std::string file;
    int line = 0;
};

/// An error, usually in the sources. In most places it ends only the current line, file or task.
struct Fault : std::runtime_error {
    Fault(Place at, const std::string& what) : std::runtime_error(what), place(std::move(at)) {}
    Place place;
};

/// Prints errors and warnings, and counts the errors. Each begins with its place, so that editors can jump
/// there.
class Report {
  public:
    explicit Report(bool strict) : strict(strict) {}

    /// An error that makes the pack unusable.
    void error(const Place& place, const std::string& message);
    /// A missing file of the pack or section of an animation: an error in strict mode, otherwise a warning.
    void missing(const Place& place, const std::string& message);
    bool hasErrors() const { return errors > 0; }

  private:
    void print(const Place& place, const char* kind, const std::string& message);

    const bool strict;
    int errors = 0;
    std::mutex mutex;
};

}  // namespace dov
