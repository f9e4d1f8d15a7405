#include "tools/assetc/data/Documents.h"

#include "tools/assetc/core/Text.h"
#include "tools/assetc/data/ChaseField.h"
#include "tools/assetc/data/Scramble.h"

namespace dov {

namespace {

/// "key = text" lines become the form that the game reads. Its reader knows no way to write some texts.
std::string stringsFile(const std::string& text, const std::string& shownPath) {
    std::string written;
    std::set<std::string> keys;
    int number = 0;
    for (const std::string& line : split(text, '\n')) {
        const Place place{shownPath, ++number};
        if (trimmed(line).empty() || line.starts_with("#")) continue;
        const size_t equals = line.find('=');
        if (equals == std::string::npos) throw Fault(place, "a line looks like: key = text");
        const std::string key = trimmed(line.substr(0, equals)), value = trimmed(line.substr(equals + 1));
        if (!keys.insert(key).second) throw Fault(place, key + " stands here twice");
        if (value.find("//") != std::string::npos || value.find("/*") != std::string::npos)
            throw Fault(place, "the game reads no text with // or /* in it");
        if (value.empty() || value.front() == '"' || value.back() == '"' || value.back() == ';')
            throw Fault(place, "a text can't be empty, begin or end with a quote, or end with a semicolon");
        written += "\"" + key + "\" = \"" + value + "\";\n";
    }
    return written;
}

}  // namespace

void planDocuments(Project& project) {
    Sources& sources = project.sources;
    const auto each = [&](const std::string& folder, const std::string& ending, const auto& add) {
        for (const std::string& file : sources.list(folder, ending))
            project.guarded([&] { add(file, *sources.find(file)); });
    };
    each("json", ".json", [&](const std::string& file, const std::string& text) {
        parseJson(text, sources.shown(file));
        project.plan.add(file, text);
    });
    each("stages", ".json", [&](const std::string& file, const std::string& text) {
        project.plan.add(stagePath(file.substr(7, file.size() - 12)),
                         scrambled(chaseField(text, sources.shown(file))));
    });
    each("strings", ".txt", [&](const std::string& file, const std::string& text) {
        project.plan.add("localized_strings/" + file.substr(8, file.size() - 12),
                         stringsFile(text, sources.shown(file)));
    });
    each("data", "sns_text.json", [&](const std::string& file, const std::string& text) {
        parseJson(text, sources.shown(file));
        project.plan.add(shareTextPath(), scrambled(text));
    });
    each("data", "data.sql",
         [&](const std::string&, const std::string& text) { project.plan.add(seedPath(), scrambled(text)); });
}

}  // namespace dov
