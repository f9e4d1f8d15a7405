#include <cstdint>
#include <stdexcept>

#include "engine/base/Format.h"
#include "engine/io/Json.h"
#include "game/core/tables/Layout.h"
#include "game/core/tables/MasterTable.h"
#include "game/core/tables/TextValues.h"
#include "game/ui/talk/TalkData.h"

namespace {

/// Reads a page of a talk. Missing columns are added as empty ones, because reading them would log errors.
void readPage(dov::MasterDataRow row) {
    for (const char* column :
         {"id", "page", "text", "speaker_id", "se", "shake", "onomatope_1", "onomatope_2", "scene"})
        row.columns.try_emplace(column);
    for (int place = 1; place <= 3; ++place) {
        for (const char* column : {"id", "position", "entry_effect", "dir", "anim"})
            row.columns.try_emplace(dov::format("chara_%d_%s", place, column));
    }
    dov::MasterColumns columns(row, "talk");
    dov::TalkDataSlaughter page;
    page.read(columns);
    page.speaker();
    dov::toNumber(page.text);  // other tables convert such texts to numbers
}

}  // namespace

/// Reads any bytes as a layout file and as the table of a talk.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    const std::string text(reinterpret_cast<const char*>(data), size);
    const dov::Property layout = dov::json::parse(text);
    // parseJson has no limit for nested objects, so json::parse rejects deep nesting first.
    if (std::holds_alternative<std::monostate>(layout.value)) return 0;
    dov::layout::box(layout["shadow"]["default"]);
    for (const dov::Property& curve : layout["bezier_data"].list()) dov::layout::point(curve["end_position"]);
    try {
        for (const dov::MasterDataRow& row : dov::ResourceUtils::parseJson(text)) readPage(row);
    } catch (const std::runtime_error&) {  // thrown for a broken table
    }
    return 0;
}
