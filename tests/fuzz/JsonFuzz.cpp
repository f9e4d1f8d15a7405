#include <cstdint>
#include <stdexcept>

#include "engine/io/Json.h"
#include "game/core/Layout.h"
#include "game/core/ResourceUtils.h"
#include "game/core/TextValues.h"

/// Layouts and tables of rules (the talks among them) from any bytes.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    const std::string text(reinterpret_cast<const char*>(data), size);
    const dov::Property layout = dov::json::parse(text);
    dov::layout::box(layout["shadow"]["default"]);
    for (const dov::Property& curve : layout["bezier_data"].list()) dov::layout::point(curve["end_position"]);
    try {
        for (const dov::MasterDataRow& row : dov::ResourceUtils::parseJson(text)) {
            if (!row.has("id")) continue;
            row.integer("id");
            dov::toNumber(row.text("id"));
        }
    } catch (const std::runtime_error&) {  // how a table says that it is broken
    }
    return 0;
}
