/*
 * Plans a rendering task for every picture named in the lists, then for the SVG files that the
 * lists left out. A listed picture comes from its own SVG file, from a recipe or from a
 * placeholder, and all three end in addTask(), which stores functions that expand and render the
 * drawing later. The lists must be read first, because addDrawings() skips paths that are already
 * in the plan. readSlices() goes through the same lists separately and collects just the slices.
 */
#include "tools/assetc/pictures/Pictures.h"

#include <algorithm>
#include <cstdlib>

#include "assetc_versions.h"
#include "tools/assetc/pictures/Image.h"
#include "tools/assetc/pictures/Recipe.h"

namespace dov {

namespace {

/// Checks that the slice is within the picture and, if it is very thin, uniform: stretched over a whole
/// panel, every difference between its pixels would show.
void checkSlice(const Image& image, const Slice& slice, const Place& place) {
    const Size size = image.size();
    if (slice.x + slice.width > size.width || slice.y + slice.height > size.height)
        throw Fault(place, "the slice reaches beyond the picture");
    // Compares the four 8-bit channels separately and tolerates a difference of 2: 100 and 102
    // count as equal, 100 and 103 don't.
    const auto differ = [](uint32_t a, uint32_t b) {
        for (int shift = 0; shift < 32; shift += 8)
            if (std::abs(static_cast<int>(a >> shift & 255) - static_cast<int>(b >> shift & 255)) > 2)
                return true;
        return false;
    };
    constexpr int thin = 2;
    // The loop condition also tests the slice's width, so wider slices skip the check. Each row of
    // the whole picture is compared, not just the rows within the slice; a slice one pixel wide
    // has nothing to compare.
    for (int y = 0; y < size.height && slice.width <= thin; y++)
        for (int x = slice.x + 1; x < slice.x + slice.width; x++)
            if (differ(image.pixel(x, y), image.pixel(slice.x, y)))
                throw Fault(place, "column " + std::to_string(x) + " differs from its neighbour in row " +
                                       std::to_string(y) + " and would smear when stretched");
    for (int x = 0; x < size.width && slice.height <= thin; x++)
        for (int y = slice.y + 1; y < slice.y + slice.height; y++)
            if (differ(image.pixel(x, y), image.pixel(x, slice.y)))
                throw Fault(place, "row " + std::to_string(y) + " differs from its neighbour in column " +
                                       std::to_string(x) + " and would smear when stretched");
}

/// One line of a picture list.
struct Entry {
    ListLine line;
    std::string name;
    Size size;
    std::optional<Slice> slice;
    // The table whose ids replace %d in the name; empty for a single picture.
    std::string each;
    // Index of the first word after the options. It equals the number of words if the line has no
    // recipe.
    size_t recipe = 0;
};

Entry readEntry(const ListLine& line) {
    // Relies on the line having at least one word. The search for options starts at word 2, behind
    // the name and the size.
    Entry entry{line, line.words[0], {}, {}, {}, 2};
    if (line.words.size() < 2) throw Fault(line.place, "the picture's size is missing");
    entry.size = readSize(line.words[1], line.place);
    // Options count only before the first word that is not one. In "panel 120x80 slice=10,10,2,2
    // box", the recipe starts at index 3.
    for (; entry.recipe < line.words.size(); entry.recipe++) {
        const std::string& word = line.words[entry.recipe];
        if (word.starts_with("slice=")) {
            const std::vector<std::string> numbers = split(word.substr(6), ',');
            if (numbers.size() != 4) throw Fault(line.place, "a slice has four numbers: x,y,width,height");
            entry.slice = {readInt(numbers[0], line.place), readInt(numbers[1], line.place),
                           readInt(numbers[2], line.place), readInt(numbers[3], line.place)};
        } else if (word.starts_with("each=")) {
            entry.each = word.substr(5);
        } else {
            break;
        }
    }
    // Fails if exactly one of the two is present. Without %d, all ids would share one path;
    // without each=, nothing would replace the %d.
    if (entry.each.empty() == (entry.name.find("%d") != std::string::npos))
        throw Fault(line.place, "%d in the name and each= need each other");
    return entry;
}

/// A plain picture, with its name on it unless it has a slice.
std::string placeholder(const std::string& name, Size size, bool isSliced) {
    // A single flat colour, so it passes the uniformity check in checkSlice() however thin the
    // slice is.
    if (isSliced) return R"(<svg><rect width="{w}" height="{h}" fill="#f7e6c4"/></svg>)";
    // Shrinks the letters for long names: 12 characters on a width of 120 give 1.6 * 120 / 12 =
    // 16, while short names stop at 24. The baseline is a third of the letter size below the
    // middle, so the text looks vertically centred.
    const double letter = std::min(24.0, 1.6 * size.width / static_cast<double>(name.size()));
    return "<svg><rect x=\"1\" y=\"1\" width=\"{w-2}\" height=\"{h-2}\" rx=\"8\" fill=\"#f7e6c4\" "
           "stroke=\"#8a5a33\" "
           "stroke-width=\"2\"/><text x=\"{w/2}\" y=\"{h/2+" +
           numberText(letter / 3) +
           "}\" text-anchor=\"middle\" font-family=\"'M PLUS 1'\" fill=\"#734014\" font-size=\"" +
           numberText(letter) + "\">" + escaped(name) + "</text></svg>";
}

/// The picture's path in the pack, without the file extension.
std::string fromRoot(const std::string& name) {
    // A leading slash means the path starts at the root: "/icons/a" becomes "icons/a", while "a"
    // becomes "images/a".
    return name.starts_with("/") ? name.substr(1) : "images/" + name;
}

class Planner {
  public:
    explicit Planner(Project& project) : project(project), art(project.sources) {}

    void readLists() {
        for (const std::string& file : project.sources.list("pictures", ".txt")) {
            // Applies to the lines after "pending" and starts afresh in each file. Pending
            // pictures still get placeholders and are counted, but are not reported as missing.
            bool isPending = false;
            project.eachLine(file, [&](const ListLine& line) {
                if (line.words == std::vector<std::string>{"pending"})
                    isPending = true;
                else
                    add(readEntry(line), isPending);
            });
        }
    }

    /// An SVG file needs no line in a list if it defines its own size.
    void addDrawings() {
        for (const std::string& file : project.sources.list("", ".svg")) {
            const std::string path = file.substr(0, file.size() - 4) + ".png";
            // A picture that a list has already planned keeps the size and slice given there.
            if (file.starts_with("parts/") || project.plan.has(path)) continue;
            project.guarded([&] { addFile(path, file, {}, {}, {project.sources.shown(file)}); });
        }
    }

  private:
    void add(const Entry& entry, bool isPending) {
        const std::string name = fromRoot(entry.name);
        if (entry.each.empty()) return addOne(entry, name, "", isPending);
        for (const int id : project.tables.ids(entry.each, entry.line.place))
            addOne(entry, replaced(name, "%d", std::to_string(id)), std::to_string(id), isPending);
    }

    void addOne(const Entry& entry, const std::string& name, const std::string& id, bool isPending) {
        const std::string file = name + ".svg", path = name + ".png";
        // The picture's own SVG file takes precedence, even if the line also has a recipe.
        if (project.sources.find(file)) return addFile(path, file, entry.size, entry.slice, entry.line.place);
        std::string drawing;
        if (entry.recipe < entry.line.words.size())
            drawing = Recipe(project.sources, art, entry.size, id).drawing(entry.line, entry.recipe);
        // Reached both without a recipe and when the recipe yields no drawing.
        if (drawing.empty()) {
            project.placeholders++;
            if (!isPending) project.report.missing(entry.line.place, path + " is not drawn yet");
            drawing = placeholder(name.substr(name.rfind('/') + 1), entry.size, entry.slice.has_value());
        }
        const Place& place = entry.line.place;
        // The id is added to the recipe text because the drawing may contain just {id}, which
        // would make the texts of different ids equal. The function captures copies, as it runs
        // after these locals are gone.
        addTask(path, entry.size, entry.slice, place, drawing + id, [=](Reader& reader, Size& size) {
            const std::string shown = place.file + ":" + std::to_string(place.line);
            return expandDrawing(reader, drawing, shown, size, {{"id", id}});
        });
    }

    void addFile(const std::string& path, const std::string& file, Size size,
                 const std::optional<Slice>& slice, const Place& place) {
        // Only the file's name goes into the recipe text. Its contents are read through the reader
        // when the task runs.
        addTask(path, size, slice, place, file, [file](Reader& reader, Size& known) {
            return expandDrawing(reader, reader.read(file), reader.shown(file), known, {});
        });
    }

    void addTask(const std::string& path, Size size, const std::optional<Slice>& slice, const Place& place,
                 const std::string& recipe, const std::function<std::string(Reader&, Size&)>& expand) {
        // The recipe text combines what shapes the result: the version, the drawing or its file,
        // the size and, below, the slice.
        Task task{{path}, picturesVersion + recipe + size.text(), {}, place};
        if (slice)
            task.recipe += join({"", std::to_string(slice->x), std::to_string(slice->y),
                                 std::to_string(slice->width), std::to_string(slice->height)},
                                " ");
        // A picture of unknown size weighs as much as one of 1000x1000; otherwise the weight is
        // the area, 9600 for 120x80.
        task.weight = size == Size{} ? 1e6 : size.width * size.height;
        const auto draw = [=](Reader& reader) {
            // Starts with the listed size, which expanding may replace with the drawing's own, so
            // rendering must use `drawn` and come second.
            Size drawn = size;
            const std::string svg = expand(reader, drawn);
            return renderSvg(svg, drawn, place);
        };
        task.make = [=](Reader& reader) {
            const Image image = draw(reader);
            // Needs the finished pixels, so a bad slice is found when the task runs, not while
            // planning.
            if (slice) checkSlice(image, *slice, place);
            return std::vector{image.png()};
        };
        // Offers the picture as an Image too, without PNG encoding or the slice check. The recipe
        // must be copied here, before the task is moved into the plan.
        project.drawings[path] = {task.recipe, draw};
        project.plan.add(std::move(task));
    }

    Project& project;
    Art art;
};

}  // namespace

std::map<std::string, Slice> readSlices(Sources& sources) {
    std::map<std::string, Slice> slices;
    // Lines with a single word, such as "pending", have no size and are skipped, since readEntry()
    // would reject them. If a path occurs twice, the last slice wins.
    for (const std::string& file : sources.list("pictures", ".txt"))
        for (const ListLine& line : readList(*sources.find(file), sources.shown(file)))
            if (line.words.size() > 1)
                if (const Entry entry = readEntry(line); entry.slice)
                    slices[fromRoot(entry.name) + ".png"] = *entry.slice;
    return slices;
}

void planPictures(Project& project) {
    Planner planner(project);
    planner.readLists();
    planner.addDrawings();
}

}  // namespace dov
