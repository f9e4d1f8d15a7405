#pragma once

#include <mutex>
#include <stdexcept>
#include <string>

namespace dov {

/// Where in the sources something stands; line 0 means the file as a whole.
struct Place {
    std::string file;
    int line = 0;
};

/// A mistake in the sources that ends the making of one file of the pack.
struct Fault : std::runtime_error {
    Fault(Place at, const std::string& what) : std::runtime_error(what), place(std::move(at)) {}
    Place place;
};

/// Collects and prints what is wrong, each message led by file and line, so that editors jump there.
class Report {
  public:
    explicit Report(bool strict) : strict(strict) {}

    /// A mistake in data: no pack with it is fit to play.
    void error(const Place& place, const std::string& message);
    /// A picture, sound or section that is asked for and lacks: an error only when the pack has to be
    /// complete.
    void missing(const Place& place, const std::string& message);
    bool hasErrors() const { return errors > 0; }

  private:
    void print(const Place& place, const char* kind, const std::string& message);

    const bool strict;
    int errors = 0;
    std::mutex mutex;
};

}  // namespace dov
