/*
 * Loads pages into a web view from a host that exists only in maps, and checks what a player would
 * see and which URLs were requested. A test fills `host` and `moved`, then calls `open`, which
 * serves the page at `home` and lets some frames pass for the answers to arrive. The http callback
 * records each URL in `asked` before it answers. Pages that can't be shown raise `failures`, which
 * tests with several pages set back to 0 after each one.
 */
#include "engine/web/WebView.h"

#include "engine/app/Application.h"
#include "engine/event/Wheel.h"
#include "engine/graphics/Texture.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

std::string repeated(const std::string& text, int times) {
    std::string all;
    while (times--) all += text;
    return all;
}

// Makes an opaque white picture with four bytes per pixel. The cast comes first so that the
// product is computed as size_t and not as int.
std::string png(int width, int height) {
    return Pixels{width, height, std::vector<uint8_t>(static_cast<size_t>(width) * height * 4, 255)}
        .encodePng();
}

class WebPages : public GameTest {
  protected:
    WebPages() {
        // Redirects are looked up before pages, so an entry in `moved` hides a page at the same
        // URL. A request that follows redirects gets the target's content at once, and the target
        // is not recorded in `asked`. Otherwise the answer is a 302, and the view has to request
        // the target itself, which makes its choice visible to the tests.
        http::answerWith([this](const HttpRequest& request) {
            asked.push_back(request.url);
            if (moved.contains(request.url)) {
                if (request.followsRedirects) return HttpResponse{200, host[moved[request.url]]};
                return HttpResponse{.status = 302, .redirect = moved[request.url]};
            }
            return host.contains(request.url) ? HttpResponse{200, host[request.url]}
                                              : HttpResponse{404, "<p>404"};
        });
        // `view` already exists here, since member initialisers run before the constructor's body.
        view->onFailure([this] { ++failures; });
    }
    void open(const std::string& html) {
        host[home] = html;
        view->load(home);
        frame(10);
    }
    static Rect boxOf(const std::string& text) {
        // A missing text fails the test but still returns an empty box, so the remaining checks
        // can run.
        const auto sight = robot::find(text);
        EXPECT_TRUE(sight) << text;
        return sight ? sight->node->toWorld().bounds({{}, sight->node->size()}) : Rect{};
    }

    const std::string home = "https://game.invalid/help/index.html";
    std::map<std::string, std::string> host;
    std::map<std::string, std::string> moved;  // the new URL for each old one
    std::vector<std::string> asked;
    int failures = 0;
    // Declared last and therefore destroyed first, before the counter that its failure callback
    // changes.
    const ref<WebView> view = show(WebView::create(Size{640, 1000}));
};

TEST_F(WebPages, SetsHeadingsListsTablesAndPictures) {
    host["https://game.invalid/dog.png"] = png(40, 20);
    // The style sheet imports itself, so loading must not go round in circles. The rule after the
    // import must still apply.
    host["https://game.invalid/help/style.css"] = "@import 'style.css'; .secret { display: none }";
    open(R"(<title>title</title><link rel=stylesheet href=style.css><script>script</script>
            <h1>heading</h1><p>plain words<p class=secret>secret<ol><li>item</ol>
            <table><tr><td>left<td>right</table><img src="../dog.png" width=80>)");
    EXPECT_FALSE(sees("title") || sees("script") || sees("secret"));
    EXPECT_GT(boxOf("heading").height, boxOf("plain words").height);
    // y grows upwards, so the heading above has the greater value.
    EXPECT_GT(boxOf("heading").y, boxOf("plain words").y);
    EXPECT_LT(boxOf("1.").x, boxOf("item").x);
    EXPECT_LT(boxOf("left").right(), boxOf("right").x);
    EXPECT_EQ(boxOf("left").y, boxOf("right").y);
    // The file is 40 by 20, so a width of 80 gives a height of 40 by its proportions, which the
    // view shows 1.6 times as large.
    EXPECT_NEAR(boxOf("dog.png").height, 40 * 1.6, 0.1);
}

TEST_F(WebPages, WrapsJapaneseButNotBeforeAFullStop) {
    open("<p>" + repeated("「わんっ」と、ないた。", 30));
    const std::vector<robot::Sight> lines = robot::texts();
    // Makes sure that the text was broken often enough for the checks below to mean something.
    EXPECT_GT(lines.size(), 10u);
    for (const robot::Sight& line : lines) {
        EXPECT_LE(line.node->bounds().right(), 640) << line.text;
        for (const char* sign : {"。", "、", "」", "っ"})
            EXPECT_FALSE(line.text.starts_with(sign)) << line.text;
    }
}

TEST_F(WebPages, ShrinksAPageThatIsWiderThanTheView) {
    open(R"(<div style="width: 700px; text-align: right">edge</div>)");
    EXPECT_LE(boxOf("edge").right(), 641);
}

TEST_F(WebPages, ScrollsByFingerWheelAndLink) {
    open(R"(<a href="#end">first</a>)" + repeated("<p>line", 40) + "<p id=end>last");
    const Vec2 link = boxOf("first").center();
    drag(link, link + Vec2{0, 200}, 1);
    frame();
    EXPECT_FALSE(sees("first") || sees("last")) << "A drag that begins on a link does not follow it";
    // The wheel reaches the end of the page in one turn, and the opposite turn brings the link
    // back so that it can be tapped.
    events::wheelTurned.send(-100);
    EXPECT_TRUE(sees("last"));
    events::wheelTurned.send(100);
    tap("first");
    EXPECT_TRUE(sees("last"));
}

TEST_F(WebPages, LinksLeadWithinTheHostOrToTheBrowser) {
    host["https://game.invalid/terms.html"] = repeated("<p>line", 40) + "<p id=end>terms";
    // Only https pages of the same host open in the view, and other https addresses go to the
    // browser. In the third link the host is what follows the @, and in the fourth the port alone
    // makes it a different site. Plain http and file links do nothing.
    const struct {
        const char* link;
        bool opensHere;
        bool opensBrowser;
    } cases[] = {
        {"../terms.html#end", true, false},
        {"https://other.invalid/", false, true},
        {"https://game.invalid@other.invalid/", false, true},
        {"https://game.invalid:8443/", false, true},
        {"http://game.invalid/terms.html", false, false},
        {"file:///etc/passwd", false, false},
    };
    for (const auto& [link, opensHere, opensBrowser] : cases) {
        open(std::string("<p>Go <a href='") + link + "'><b>there</b></a>");
        asked.clear();
        // Leaves a known URL as the last one opened, so that a link which doesn't reach the
        // browser can be told from one that does.
        openUrl("https://before.invalid/");
        tap("there");
        frame(10);
        // The word comes after 40 lines, so seeing it also shows that the view went to the part
        // after the #.
        EXPECT_EQ(sees("terms"), opensHere) << link;
        // The bool counts as 0 or 1: a link that opens here causes exactly one request, the others
        // none.
        EXPECT_EQ(asked.size(), opensHere) << link;
        EXPECT_EQ(lastOpenedUrl(), opensBrowser ? link : "https://before.invalid/");
    }
}

TEST_F(WebPages, TakesOnlyModestPicturesOfItsOwnHost) {
    host["https://game.invalid/wide.png"] = png(5000, 1);
    host["https://game.invalid/cut.png"] = png(20, 20).substr(0, 50);
    open(R"(<link rel=stylesheet href="https://other.invalid/a.css"><img src="//other.invalid/a.png">
            <img src="file:///a.png"><img src=/wide.png><img src=/cut.png><img src=/gone.png>words)");
    EXPECT_TRUE(sees("words"));
    // A picture is found by its file name. The first of these is too wide and the second breaks
    // off after 50 bytes.
    EXPECT_FALSE(sees("wide.png") || sees("cut.png"));
    // Nothing on the other host or on the disk was requested. The pictures are expected in the
    // order of their URLs, not in that of the page.
    EXPECT_EQ(asked,
              (std::vector<std::string>{home, "https://game.invalid/cut.png", "https://game.invalid/gone.png",
                                        "https://game.invalid/wide.png"}));
}

TEST_F(WebPages, FollowsRedirectsOnlyWithinTheHost) {
    // Both hosts offer the same files, so a refusal can't be explained by a page that doesn't
    // exist.
    for (const std::string site : {"https://game.invalid/", "https://other.invalid/"}) {
        host[site + "new/page.html"] = "<img src=dog.png><img src=/cat.png>words of " + site;
        host[site + "new/dog.png"] = host[site + "new/cat.png"] = png(20, 20);
    }
    moved["https://game.invalid/cat.png"] = "https://other.invalid/new/cat.png";
    // The second target is the old URL itself, a redirect without an end. Either one must be
    // reported exactly once.
    for (const std::string& target : {std::string("https://other.invalid/new/page.html"), home}) {
        moved[home] = target;
        open("");
        EXPECT_EQ(std::exchange(failures, 0), 1) << target;
    }
    moved[home] = "https://game.invalid/new/page.html";
    open("");
    EXPECT_TRUE(sees("dog.png")) << "Relative names start from the URL after a redirect";
    EXPECT_FALSE(sees("cat.png"));
    for (const std::string& url : asked) EXPECT_TRUE(url.starts_with("https://game.invalid/")) << url;
}

TEST_F(WebPages, RefusesWhatItCannotBear) {
    // Lets plain div elements nest as table cells, without a table tag that could be counted.
    host["https://game.invalid/cells.css"] = "div { display: table-cell }";
    const std::pair<const char*, std::string> pages[] = {
        {"empty", ""},
        {"a picture", png(2, 2)},
        {"another encoding", "<p>\x82\xa0\x82\xa2"},
        {"huge", repeated("長い", 100000)},
        {"deep", repeated("<div>", 5000)},
        {"tables in tables", repeated("<table><td>", 30)},
        {"cells in cells", "<link rel=stylesheet href=/cells.css>" + repeated("<div>", 11) + "words"},
        {"floats in floats", repeated("<div style='float: left'>", 13) + repeated("word ", 50)},
        {"endless", "<div style='height: 2000000000px'>words"},
        {"overflowing", "words" + repeated("<img src=gone.png height=99999999999>", 2)},
        {"a vast cell", "<table><td colspan=2000000000>"},
    };
    for (const auto& [name, html] : pages) {
        open(html);
        // Reads the counter and sets it back to 0, so each page must fail exactly once on its own.
        EXPECT_EQ(std::exchange(failures, 0), 1) << name;
    }
    // Wrong closing tags and absurd sizes are no reason to refuse a page, and neither are three
    // nested tables, though thirty are.
    open("<b><p>careless</b></i><td style='font-size: 99999999px; width: -5'>x");
    EXPECT_TRUE(sees("careless"));
    open(repeated("<table><td>", 3) + repeated("word ", 50));
    EXPECT_TRUE(sees("word"));
    EXPECT_EQ(failures, 0);
}

TEST_F(WebPages, ALateAnswerIsDropped) {
    // The answer to this request would be a 404. The next load replaces it before any frame has
    // passed, so no failure may be reported.
    view->load("https://game.invalid/gone.html");
    open("<p>second");
    EXPECT_TRUE(sees("second"));
    EXPECT_EQ(failures, 0);

    // The only reference here ends with the statement, so the frames below run after the view has
    // been let go with its request still open.
    WebView::create(Size{100, 100})->load(home);
    frame(10);
}

}  // namespace
}  // namespace dov
