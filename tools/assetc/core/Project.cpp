/*
 * Lets planning carry on after an error: a thrown Fault becomes a line in the report and ends only
 * the guarded step.
 */
#include "tools/assetc/core/Project.h"

namespace dov {

void Project::eachLine(const std::string& file, const std::function<void(const ListLine&)>& read) {
    const auto& text = sources.find(file);
    if (!text) return;
    // A fault in `readList` itself, such as an open quote, ends the file before any line is
    // handled.
    guarded([&] {
        for (const ListLine& line : readList(*text, sources.shown(file))) guarded([&] { read(line); });
    });
}

void Project::guarded(const std::function<void()>& step) {
    try {
        step();
    } catch (const Fault& fault) {
        report.error(fault.place, fault.what());
    }
}

void Project::addCopy(const std::string& path, const std::string& file, const Place& place) {
    plan.add({{path}, file, [file](Reader& reader) { return std::vector{reader.read(file)}; }, place});
}

}  // namespace dov
