/*
 * Reads the lists of animations and plans the tasks that build their files. Each line of the first
 * list becomes one actor, or one for each id, by combining a rig, a stage, a costume and the
 * sections to play into a Puppet. Planning only gathers these parts and a recipe text that stands
 * for them; the drawing happens when a task's function runs with a Reader. Sheets take their
 * pictures from the project's drawings, so those must be registered before the animations are
 * planned.
 */
#include "tools/assetc/animations/Animations.h"

#include <memory>

#include "assetc_versions.h"
#include "tools/assetc/core/Text.h"
#include "tools/assetc/pictures/FrameSheet.h"

namespace dov {

namespace {

/// Reads lines such as "dog_map_%d 90x100 each=1..7 dog @dogs at=62,92 size=.4 wait".
class Cast {
  public:
    // New actors are appended to `all`, which belongs to the caller and must outlive the Cast.
    Cast(Project& project, std::vector<Actor>& all) : project(project), art(project.sources), all(all) {}

    void add(const ListLine& line) {
        if (line.words.size() < 4)
            throw Fault(line.place, "an animation has a stage size, a rig and sections");
        size_t word = 2;
        std::string each;
        // The third word is either "each=…" or already the rig, so `word` moves on only in the
        // first case.
        if (line.words[word].starts_with("each=")) each = line.words[word++].substr(5);
        // Without "each=" the name is used as it stands, and the id is empty.
        if (each.empty()) return addOne(line, word, line.words[0], "");
        // For the id 3, "dog_map_%d" becomes "dog_map_3".
        for (const int id : project.tables.ids(each, line.place))
            addOne(line, word, replaced(line.words[0], "%d", std::to_string(id)), std::to_string(id));
    }

  private:
    // `word` is the position of the rig. It is passed by value, so each id of a line starts from
    // the same word.
    void addOne(const ListLine& line, size_t word, const std::string& name, const std::string& id) {
        const auto rig = rigNamed(line.words[word++], line.place);
        Puppet::Stage stage{readSize(line.words[1], line.place)};
        // Unless "at=" says otherwise, the rig stands in the middle of the lower edge: at (45,
        // 100) on a stage of 90x100.
        stage.x = stage.size.width / 2.0;
        stage.y = stage.size.height;
        // The id is part of the costume from the start, but a later option or "@" source with that
        // key replaces it.
        Values costume{{"id", id}};
        std::vector<std::string> sections;
        // The order of the words matters: a costume value replaces an earlier one with the same
        // key, so an option after "@dogs" overrides what that line of the art list says.
        for (; word < line.words.size(); word++) {
            const std::string& text = line.words[word];
            const size_t equals = text.find('=');
            const std::string option = text.substr(0, equals);
            if (text.starts_with("@")) {
                dress(costume, text.substr(1), id, line.place);
            } else if (equals == std::string::npos) {
                // A word without "=" is a section. Sections play in the order of the line.
                sections.push_back(text);
            } else if (option == "at") {
                const std::vector<std::string> numbers = split(text.substr(equals + 1), ',');
                stage.x = readNumber(numbers.front(), line.place);
                stage.y = readNumber(numbers.back(), line.place);
            } else if (option == "size") {
                stage.scale = readNumber(text.substr(equals + 1), line.place);
            } else if (option == "mirror") {
                // The value is not read, but the word needs its "=", or it would count as a
                // section.
                stage.isMirrored = true;
            } else {
                // Any other key is a costume value for the drawings.
                costume[option] = text.substr(equals + 1);
            }
        }
        project.sections.insert(sections.begin(), sections.end());
        constexpr Size points{100, 100};
        Recipe recipe(project.sources, art, points, id);
        Puppet puppet(rig, stage, costume, sections, recipe, line.place);
        // The rig's text includes the rigs it extends, so a change in one of those changes the
        // recipe too.
        all.push_back({name, line.place, puppet, rig->text + join(line.words, " ") + puppet.looks()});
    }

    // Each rig is parsed once and then shared by all animations of this Cast.
    std::shared_ptr<const Rig> rigNamed(const std::string& name, const Place& place) {
        // Parsing may call this method again and add other rigs to the map. The reference survives
        // that, because a std::map does not move its elements.
        std::shared_ptr<const Rig>& rig = rigs[name];
        const std::string file = "animations/" + name + ".rig";
        const auto& text = project.sources.find(file);
        if (!text) throw Fault(place, "there is no " + project.sources.shown(file));
        // The callback loads the rig that a "like" line names, through the same cache.
        if (!rig)
            rig = std::make_shared<Rig>(
                *text, project.sources.shown(file),
                [this](const auto& model, const Place& at) { return rigNamed(model, at); });
        return rig;
    }

    /// Reads the costume from an art list: "@people" is the line of the animation's own id, "@people:1001"
    /// that of another id.
    void dress(Values& costume, const std::string& source, const std::string& id, const Place& place) {
        const size_t colon = source.find(':');
        const std::string table = source.substr(0, colon);
        const ListLine* clothes =
            art.find(table, colon == std::string::npos ? id : source.substr(colon + 1), place);
        if (!clothes) throw Fault(place, "there is no drawing for this id in " + table);
        // The values start at the third word and end at the first word without "=". They replace
        // what the costume already has under the same keys.
        for (size_t i = 2; i < clothes->words.size(); i++) {
            const std::string& value = clothes->words[i];
            const size_t equals = value.find('=');
            if (equals == std::string::npos) return;
            costume[value.substr(0, equals)] = value.substr(equals + 1);
        }
    }

    Project& project;
    Art art;
    std::vector<Actor>& all;
    std::map<std::string, std::shared_ptr<const Rig>> rigs;
};

/// Plans a sheet of several pictures from a line "NAME PICTURE PICTURE…".
void readSheet(Project& project, const ListLine& line) {
    const std::string path = "animation/" + line.words[0];
    std::vector<std::pair<std::string, Drawing>> pictures;
    std::string recipe = animationsVersion;
    for (size_t i = 1; i < line.words.size(); i++) {
        // The drawing is looked up by the path of its output, so "dog" means "images/dog.png".
        const auto drawing = project.drawings.find("images/" + line.words[i] + ".png");
        if (drawing == project.drawings.end())
            throw Fault(line.place, "there is no picture " + line.words[i]);
        pictures.emplace_back(line.words[i] + ".png", drawing->second);
        // The recipe of each picture becomes part of the sheet's, so a changed drawing also
        // changes the sheet's recipe.
        recipe += drawing->second.recipe;
    }
    const std::string picture = line.words[0] + ".png";
    // The function captures copies, because the local variables here are gone once readSheet
    // returns. Its results have to be in the order of the paths: first .plist, then .png.
    project.plan.add({{path + ".plist", path + ".png"},
                      recipe,
                      [=](Reader& reader) {
                          std::vector<FrameSheet::Frame> frames;
                          frames.reserve(pictures.size());
                          for (const auto& [name, drawing] : pictures)
                              frames.push_back({name, drawing.draw(reader)});
                          const FrameSheet sheet(std::move(frames));
                          return std::vector{sheet.plist(picture), sheet.png()};
                      },
                      line.place});
}

}  // namespace

std::vector<Actor> readCast(Project& project) {
    std::vector<Actor> actors;
    Cast cast(project, actors);
    project.eachLine("animations/list.txt", [&](const ListLine& line) { cast.add(line); });
    return actors;
}

void planAnimations(Project& project) {
    for (const Actor& actor : readCast(project)) {
        const std::string path = "animation/sac/" + actor.name;
        // The paths must be in the order in which Animation::files returns the contents.
        Task task{{path + ".sam", path + ".plist", path + ".png"}, {}, {}, actor.place};
        task.recipe = animationsVersion + actor.recipe;
        task.weight = 1e6;
        // The actor is captured by copy, since the list from readCast lasts only as long as this
        // loop. The copied Puppet shares ownership of its rig.
        task.make = [actor](Reader& reader) { return actor.puppet.animation(reader).files(actor.name); };
        project.plan.add(std::move(task));
    }
    project.eachLine("animations/sheets.txt", [&](const ListLine& line) { readSheet(project, line); });
}

}  // namespace dov
