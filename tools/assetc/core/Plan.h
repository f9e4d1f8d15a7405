#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "tools/assetc/core/Report.h"
#include "tools/assetc/core/Sources.h"

namespace dov {

/// One step of the making: some files of the pack that are made together.
struct Task {
    /// Paths in the pack.
    std::vector<std::string> outputs;
    /// All that shapes the result and does not come from a file: the version of the code and its settings.
    std::string recipe;
    /// Gives the content of each output. It runs on any thread and reads files through the reader only.
    std::function<std::vector<std::string>(Reader&)> make;
    /// Where a mistake is reported when the maker itself can't say it better.
    Place place;
    /// Long tasks begin first, so that no core is left with one at the end.
    double weight = 0;
};

/// All that has to be in the pack. Running it makes what changed, takes the rest from a cache that all
/// checkouts on the machine share, and removes what is planned no more.
class Plan {
  public:
    void add(Task task);
    /// A file whose content is known already.
    void add(const std::string& path, std::string content);

    bool has(const std::string& path) const { return places.contains(path); }
    /// The planned paths, each with the place that asks for it.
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

/// Calls the function for each number below count, on all cores.
void inParallel(size_t count, const std::function<void(size_t)>& function);

}  // namespace dov
