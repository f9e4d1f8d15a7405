/*
 * Brings a pack of files up to date while making as few of them as possible. `Plan::run` derives
 * possible cache keys for a task from its recipe, its outputs and the files it read in former
 * builds. If the pack already holds the outputs under such a key, nothing happens; otherwise they
 * are copied from the cache or, failing that, made anew. Tasks run in parallel, each writing its
 * key into its own slot. The manifest is replaced after they have finished, which also removes
 * outputs that no longer belong.
 */
#include "tools/assetc/core/Plan.h"

#include <algorithm>
#include <atomic>
#include <fstream>
#include <thread>

#include "tools/assetc/core/Text.h"

namespace dov {

namespace fs = std::filesystem;

namespace {

constexpr auto unusedFor = std::chrono::hours(24 * 30);
constexpr size_t listsKept = 8;

/// The pack's list of its files, each with the cache key of the inputs it was made from.
class Manifest {
  public:
    explicit Manifest(fs::path pack) : pack(std::move(pack)) {
        // `this->` is needed: the parameter of the same name has been moved from.
        std::ifstream file(this->pack / name);
        // The key ends at the first blank and the path takes the rest of the line, so paths may
        // contain spaces.
        for (std::string key, path; file >> key && std::getline(file >> std::ws, path);) keys[path] = key;
    }

    // Compares the recorded key and checks that the file exists; it doesn't read the content.
    bool holds(const std::string& path, const std::string& key) const {
        const auto found = keys.find(path);
        return found != keys.end() && found->second == key && fs::exists(pack / path);
    }

    void replaceWith(const std::map<std::string, std::string>& now) const {
        if (now == keys) return;
        // Removes only files named in the old list, so other files in the pack stay. The outputs
        // of a failed task are missing from `now` and go as well.
        for (const auto& [path, key] : keys)
            if (!now.contains(path)) fs::remove(pack / path);
        std::string text;
        for (const auto& [path, key] : now) text.append(key).append(" ").append(path).append("\n");
        writeFile(pack / name, text);
    }

  private:
    static constexpr const char* name = ".made";
    const fs::path pack;
    std::map<std::string, std::string> keys;
};

/// Results of former builds, by a digest of their inputs. Which files a task reads is known only after it has
/// run, so the cache also keeps lists of these files. A task can have several lists, because different
/// checkouts share the cache.
class Cache {
  public:
    using Reads = std::set<std::string>;

    explicit Cache(fs::path folder) : folder(std::move(folder)) {}

    /// The possible keys of the task's result, one for each known list of files that it reads.
    std::vector<std::string> keys(const std::string& task, Sources& sources) const {
        std::vector<std::string> found;
        for (const Reads& reads : knownReads(task)) found.push_back(key(task, reads, sources));
        return found;
    }

    static std::string key(const std::string& task, const Reads& reads, Sources& sources) {
        std::string text = task;
        // A `Reads` is a sorted set, so the order in which a task opened its files doesn't change
        // the key.
        for (const std::string& path : reads) text += "\n" + path + " " + sources.digest(path);
        return md5(text);
    }

    bool copy(const std::string& key, const std::vector<std::string>& outputs, const fs::path& pack) const {
        std::error_code wrong;
        for (size_t i = 0; i < outputs.size(); i++) {
            fs::create_directories((pack / outputs[i]).parent_path());
            fs::copy_file(result(key, i), pack / outputs[i], fs::copy_options::overwrite_existing, wrong);
            // May stop after some outputs have been copied. That does no harm, because the caller
            // then tries another key or makes the task, which overwrites them.
            if (wrong) return false;
            // Marks the result as used, since `dropUnused` goes by this time. A failure here is
            // ignored; the next copy sets `wrong` anew.
            fs::last_write_time(result(key, i), fs::file_time_type::clock::now(), wrong);
        }
        return true;
    }

    std::string keep(const std::string& task, const Reads& reads, Sources& sources,
                     const std::vector<std::string>& contents) const {
        std::string key = Cache::key(task, reads, sources);
        for (size_t i = 0; i < contents.size(); i++) writeFile(result(key, i), contents[i]);
        // The list comes after the results, so a build that breaks off in between leaves no list
        // that points to missing results.
        remember(task, reads);
        return key;
    }

    void dropUnused() const {
        std::error_code wrong;
        const auto now = fs::file_time_type::clock::now();
        for (const auto& file : fs::recursive_directory_iterator(folder / "results", wrong))
            if (file.is_regular_file(wrong) && now - file.last_write_time(wrong) > unusedFor)
                fs::remove(file, wrong);
    }

  private:
    /// The newest list comes first. In the file, empty lines separate the lists.
    std::vector<Reads> knownReads(const std::string& task) const {
        std::ifstream file(folder / "reads" / task);
        // Without a file there are no lists and so no keys to try. An empty file differs: it gives
        // one empty list, which stands for a task that reads nothing.
        if (!file) return {};
        std::vector<Reads> lists(1);
        for (std::string path; std::getline(file, path);) {
            if (path.empty()) {
                lists.emplace_back();
            } else {
                lists.back().insert(path);
            }
        }
        return lists;
    }

    void remember(const std::string& task, const Reads& reads) const {
        std::vector<Reads> lists = knownReads(task);
        // Moves a known list to the front instead of storing it twice. Beyond eight lists, the
        // oldest drop out.
        std::erase(lists, reads);
        lists.insert(lists.begin(), reads);
        std::string text;
        for (size_t i = 0; i < std::min(lists.size(), listsKept); i++) {
            if (i > 0) text += "\n";
            for (const std::string& path : lists[i]) text += path + "\n";
        }
        writeFile(folder / "reads" / task, text);
    }

    fs::path result(const std::string& key, size_t index) const {
        // For the key "ab12" and the first output, this is results/ab/12.0, which spreads the
        // results over many folders.
        return folder / "results" / key.substr(0, 2) / (key.substr(2) + "." + std::to_string(index));
    }

    const fs::path folder;
};

}  // namespace

void Plan::add(Task task) {
    for (const std::string& path : task.outputs)
        if (const auto [known, isNew] = places.try_emplace(path, task.place); !isNew)
            throw Fault(task.place, path + " is defined twice, also by " + known->second.file + ":" +
                                        std::to_string(known->second.line));
    tasks.push_back(std::move(task));
}

void Plan::add(const std::string& path, std::string content) {
    // The digest serves as the recipe, so new content leads to a new key although the task reads
    // no files. It must be taken before `content` is moved.
    const std::string digest = md5(content);
    add({{path}, digest, [content = std::move(content)](Reader&) { return std::vector{content}; }, {path}});
}

Plan::Outcome Plan::run(Sources& sources, const fs::path& pack, const fs::path& cacheFolder,
                        Report& report) const {
    const Manifest manifest(pack);
    const Cache cache(cacheFolder);
    std::vector<const Task*> order;
    order.reserve(tasks.size());
    for (const Task& task : tasks) order.push_back(&task);
    // Heavy tasks start first, so that a long one doesn't begin last and leave the other threads
    // waiting. Equal weights keep the order in which they were added.
    std::stable_sort(order.begin(), order.end(),
                     [](const Task* a, const Task* b) { return a->weight > b->weight; });

    std::vector<std::string> keys(order.size());
    std::atomic<size_t> made = 0;
    // `sources` and `report` are shared by the threads, so their methods must allow calls at the
    // same time.
    inParallel(order.size(), [&](size_t index) {
        const Task& task = *order[index];
        // The outputs are part of the name, so a task with other outputs doesn't find these lists.
        // As `add` refuses an output that is defined twice, tasks with outputs don't share a name
        // within a run.
        const std::string name = md5(task.recipe + "\n" + join(task.outputs, "\n"));
        for (const std::string& key : cache.keys(name, sources)) {
            const auto isThere = [&](const std::string& path) { return manifest.holds(path, key); };
            if (std::ranges::all_of(task.outputs, isThere) || cache.copy(key, task.outputs, pack)) {
                keys[index] = key;
                return;
            }
        }
        try {
            Reader reader(sources);
            // Must give one content per output in the same order, as the index links them both
            // here and in the cache.
            const std::vector<std::string> contents = task.make(reader);
            // The key can be computed only now, when the reader knows which files were used.
            const std::string key = cache.keep(name, reader.used(), sources, contents);
            for (size_t i = 0; i < contents.size(); i++) writeFile(pack / task.outputs[i], contents[i]);
            keys[index] = key;
            made++;
        } catch (const Fault& fault) {
            // A fault without a file gets the place of the task. The key stays empty and the other
            // tasks go on.
            const bool isSilent = fault.place.file.empty();
            report.error(isSilent ? task.place : fault.place, fault.what());
        }
    });

    std::map<std::string, std::string> now;
    for (size_t i = 0; i < order.size(); i++)
        if (!keys[i].empty())
            for (const std::string& path : order[i]->outputs) now[path] = keys[i];
    manifest.replaceWith(now);
    if (made > 0) cache.dropUnused();
    return {made, now.size()};
}

/// As many threads as the build may use.
static unsigned workerCount() {
    const char* const jobs = std::getenv("DOVRELIN_JOBS");
    // `atoi` gives 0 for a text that isn't a number, and `hardware_concurrency` may give 0 if it
    // doesn't know; both end up as one thread.
    const int wanted = jobs ? std::atoi(jobs) : static_cast<int>(std::thread::hardware_concurrency());
    return std::max(1, wanted);
}

// Returns when all calls have ended, because a `jthread` joins in its destructor. `next` and
// `work` must be declared before `threads`, so that they outlive them. An exception that leaves
// `function` on a helper thread ends the program.
void inParallel(size_t count, const std::function<void(size_t)>& function) {
    std::atomic<size_t> next = 0;
    const auto work = [&] {
        for (size_t i; (i = next++) < count;) function(i);
    };
    std::vector<std::jthread> threads;
    const size_t helpers = std::min<size_t>(count, workerCount());
    // Starts at 1 because the calling thread works, too. Three items with eight workers start two
    // threads, and one item starts none.
    for (size_t i = 1; i < helpers; i++) threads.emplace_back(work);
    work();
}

}  // namespace dov
