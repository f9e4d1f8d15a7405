#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "tools/assetc/core/Report.h"
#include "tools/assetc/core/Sources.h"

namespace dov {

/// A build step that creates one or more files of the pack.
struct Task {
    /// The created files, as paths in the pack.
    std::vector<std::string> outputs;
    /// For the cache key: the version of the code and the settings, but not the files that the task reads.
    std::string recipe;
    /// Returns the content of each output. Runs on any thread and reads files only through the reader.
    std::function<std::vector<std::string>(Reader&)> make;
    /// The place to report for errors that have none of their own.
    Place place;
    /// Heavier tasks start first, so that no long one is left at the end.
    double weight = 0;
};

/// All files of the pack. `run` builds those that are neither up to date nor in the cache, which all
/// checkouts share, and removes files that are no longer planned.
class Plan {
  public:
    void add(Task task);
    /// Adds a file whose content is known already.
    void add(const std::string& path, std::string content);

    bool has(const std::string& path) const { return places.contains(path); }
    /// The planned paths, each with the place that requests it.
    const std::map<std::string, Place>& outputs() const { return places; }

    struct Outcome {
        size_t made = 0, files = 0;
    };
    Outcome run(Sources& sources, const std::filesystem::path& pack, const std::filesystem::path& cache,
                Report& report) const;

  private:
    std::vector<Task> tasks;
    std::map<std::string, Place> places;
};

/// Calls the function for each number below count, on several threads.
void inParallel(size_t count, const std::function<void(size_t)>& function);

}  // namespace dov
