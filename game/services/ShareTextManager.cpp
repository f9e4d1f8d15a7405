/*
 * Finds the texts for posts, first in the table share_text and then in the packaged JSON.
 * loadDataFromServer fills the table, and getText reads it on each call, so new texts apply at
 * once.
 */
#include "game/services/ShareTextManager.h"

#include "engine/io/Json.h"
#include "game/core/tables/ResourceUtils.h"
#include "game/services/Downloads.h"

namespace dov {

void ShareTextManager::loadDataFromServer() {
    downloads::getObject("sns/sns_text.json", [](const Property& texts) {
        // The download can end when there is no manager any more; its texts are then dropped.
        if (!exists()) return;
        transaction([&] {
            // Entries that are not strings are skipped. Stored keys that the download lacks keep
            // their text.
            for (const auto& [key, text] : texts.map())
                if (std::holds_alternative<std::string>(text.value))
                    getInstance()->saveData(key, text.text());
        });
    });
}

bool ShareTextManager::saveData(const std::string& key, const std::string& text) {
    return write("REPLACE INTO share_text(key, text) VALUES(?, ?)", key, text);
}

std::string ShareTextManager::getText(const std::string& key) const {
    const auto stored = rows<std::string>("SELECT text FROM share_text WHERE key=?", key);
    // What counts is whether a row exists, so an empty stored text also replaces the packaged one.
    return stored.empty() ? getDefaultText(key) : stored[0];
}

std::string ShareTextManager::getDefaultText(const std::string& key) const {
    return json::parse(ResourceUtils::getShareTextJson())[key].text();
}

std::string ShareTextManager::makeShareText(const std::string& key,
                                            const std::vector<FormatValue>& values) const {
    // For rankup, the values fill the text of that key, and the text of url_rankup follows after a
    // space. The link is added after formatting, so nothing in it is read as a placeholder.
    return formatValues(getText(key), values) + " " + getText("url_" + key);
}

std::string ShareTextManager::getNewRecipeMovieURL(int huntTargetId) {
    return getText(format("new_recipe_movie_%d", huntTargetId));
}

}  // namespace dov
