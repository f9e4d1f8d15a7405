/*
 * Opens the game's web pages in the viewer, whose requests are answered by a pretended host that
 * reads the real files from disk. The viewer lies on top of two other scenes, and its tests close
 * it and check which scene remains. Without a connection, or with an unusable answer, it must show
 * a message instead of a page.
 */
#include <filesystem>

#include "engine/event/InputRouter.h"
#include "engine/io/Files.h"
#include "engine/java/Java.h"
#include "game/core/Hosts.h"
#include "game/services/WebPages.h"
#include "game/ui/BaseScene.h"
#include "game/ui/Routes.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

void goOnline() { java::answerWith("AppActivity", "isOnline", true); }

/// Serves the game's real pages like its host. Every file that they refer to must exist.
void serveStatics() {
    goOnline();
    http::answerWith([](const HttpRequest& request) {
        // Cuts off the host and the slash after it. Paths under images/ are read as they are, all
        // others from the folder of static pages.
        const std::string path = request.url.substr(hosts::statics.size() + 1);
        const std::string file = path.starts_with("images/") ? path : DOVRELIN_STATICS "/" + path;
        EXPECT_TRUE(files::exists(file)) << request.url;
        return HttpResponse{200, files::read(file)};
    });
}

ref<Scene> viewerOn(WebPage page, const std::string& section = "") {
    serveStatics();
    return routes::webPage(getURL(page) + section);
}

GALLERY("page_help", [] { return viewerOn(WebPage::Help); })
GALLERY("page_help_dog", [] { return viewerOn(WebPage::Help, "#dog"); })
GALLERY("page_privacy", [] { return viewerOn(WebPage::Privacy); })
GALLERY("page_credit", [] { return viewerOn(WebPage::Credit); })
GALLERY("page_offline", [] { return routes::webPage(getURL(WebPage::Help)); })

class PageViewer : public GameTest {
  protected:
    /// Puts two scenes below the viewer, so that closing twice is noticed.
    PageViewer() {
        show(Scene::create());
        // The upper scene is a BaseScene and the lower one a plain Scene, so closing twice would
        // leave the wrong name for hasClosed().
        director().pushScene(Scene::with<BaseScene>());
        frame();
    }
    void open(const ref<Scene>& viewer) {
        director().pushScene(viewer);
        wait(0.5);
    }
    bool hasClosed() {
        // The wait also gives a surplus close the time to happen.
        wait(1);
        return robot::scene() == "BaseScene";
    }
};

TEST_F(PageViewer, ShowsEachOfTheGamesPages) {
    // The bare 6 at the end must lead to the same page as Commercial.
    const std::pair<WebPage, const char*> headings[] = {
        {WebPage::Privacy, "プライバシーポリシー"},
        {WebPage::Terms, "利用規約"},
        {WebPage::Help, "あそびかた"},
        {WebPage::Commercial, "特定商取引法上の表記"},
        {WebPage::License, "ライセンス"},
        {WebPage::Credit, "クレジット"},
        {WebPage(6), "特定商取引法上の表記"},
    };
    for (const auto& [page, heading] : headings) {
        open(viewerOn(page));
        EXPECT_TRUE(sees(heading)) << heading;
        tap("CLOSE");
        EXPECT_TRUE(hasClosed()) << heading;
    }
}

TEST_F(PageViewer, TheLicensePageHoldsEveryTextThatTheGameCarries) {
    const std::string page = files::read(DOVRELIN_STATICS "/dovrelin/statics/html/license.html");
    // The variable must be set, since a path cannot be made from a null pointer.
    const std::filesystem::path pack = std::getenv("DOVRELIN_PACK");
    for (const auto& text : std::filesystem::directory_iterator(pack / "licenses"))
        EXPECT_NE(page.find("{licenses/" + text.path().filename().string() + "}"), page.npos) << text.path();
}

TEST_F(PageViewer, TwoQuickBackKeysCloseOnlyTheViewer) {
    open(viewerOn(WebPage::Terms));
    // No frame runs between the two keys, so the second one comes before the first close can have
    // finished.
    InputRouter::get().keyReleased(Key::back);
    InputRouter::get().keyReleased(Key::back);
    EXPECT_TRUE(hasClosed());
}

TEST_F(PageViewer, SaysWhyThereIsNoPageAndClosesOnce) {
    const std::string address = getURL(WebPage::Help);
    open(routes::webPage(address));
    EXPECT_TRUE(sees("接続状況を確認してください"));
    back();
    EXPECT_TRUE(hasClosed());

    goOnline();
    // These are an empty answer, an error page, a text of 1 MiB (1 << 20 is 1048576 bytes) and
    // bytes that are not valid UTF-8.
    const HttpResponse answers[] = {
        {}, {404, "<p>Not found"}, {200, std::string(1 << 20, 'a')}, {200, "\xFF\xD8\xFF"}};
    for (const HttpResponse& response : answers) {
        answer(address, response);
        open(routes::webPage(address));
        EXPECT_TRUE(sees("ページを表示できませんでした")) << response.status;
        tap("OK");
        EXPECT_TRUE(hasClosed());
    }
}

}  // namespace
}  // namespace dov
