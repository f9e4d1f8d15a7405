#pragma once

#include "engine/app/Application.h"
#include "engine/io/Files.h"
#include "game/core/Hosts.h"
#include "game/debug/DebugMenuScene.h"
#include "game/ui/HudLayer.h"
#include "game/ui/paging/ListView.h"
#include "tests/support/AtHome.h"

namespace dov::tests {

/// Base of the debug tools' tests, with an advanced save and a web host that serves the desktop's files.
class InDebugMenu : public AtHome {
  protected:
    InDebugMenu() {
        preparedPlayer::load("late");
        takeSystemMessage();  // discards the message of an earlier test
        http::answerWith([this](const HttpRequest& request) {
            const std::string path = request.url.substr(hosts::statics.size());
            if (host.contains(path)) return host[path];
            const std::string file = DOVRELIN_STATICS + path;
            return files::exists(file) ? HttpResponse{200, files::read(file)} : HttpResponse{404};
        });
    }

    /// Opens the menu above a new, empty scene, and taps the rows with these labels in turn.
    void openMenu(const Lines& labels = {}) {
        director().clear();
        show(Scene::with<BaseScene>());
        director().pushScene(DebugMenuScene::createScene());
        frame();
        for (const char* const label : labels) choose(label);
    }
    void choose(const std::string& label) {
        const DebugRows& rows = the<DebugListScene>().getRows();
        const auto found = std::ranges::find(rows, label, &DebugRow::label);
        ASSERT_NE(found, rows.end()) << "no row says " << label;
        tapRow(static_cast<int>(found - rows.begin()));
    }
    static Node& rowInView(int index) {
        ListView& table = *the<DebugListScene>().getTableView();
        table.showRow(index);
        return *table.cellInView(index);
    }
    /// Taps the row beside its button, if it has one.
    void tapRow(int index) {
        tap(rowInView(index).worldPoint({8, 8}));
        frame(4);
    }
    void tapInRow(int index, const std::string& shown) {
        std::optional<Vec2> at;
        rowInView(index).forEachBelow([&](Node& node) {
            if (node.shownText() == shown || node.shownPicture().ends_with(shown)) at = middleOf(node);
        });
        ASSERT_TRUE(at) << "row " << index << " has no " << shown;
        tap(*at);
    }
    /// Taps the back button, found by its position because other texts contain "back", too.
    void tapBack() {
        tap(director().visibleOrigin() + Vec2{50, director().visibleSize().height - 20});
        frame(2);
    }

    /// Responses that replace the host's files, by path.
    std::map<std::string, HttpResponse> host;
};

}  // namespace dov::tests
