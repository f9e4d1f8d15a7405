/*
 * Builds the popup that shows the rules of play and asks for a yes or no. Two rows push a web page
 * scene over the current one, so the popup is still there when the reader comes back. Both answer
 * buttons and the back key end in answer(), which reports to the callback given to init() and then
 * closes the popup.
 */
#include "game/services/screens/TermsPopup.h"

#include "engine/scene/Director.h"
#include "game/app/LocalizedString.h"
#include "game/services/WebPages.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/start_terms_bg.png", {0, 0, 205, 125}, {105, 78, 2, 2}};
constexpr kit::Skin rowSkin{"images/start_terms_btn.png", {0, 0, 64, 63}, {31, 30, 2, 2}};
constexpr kit::Skin noteSkin{"images/start_terms_bg_item.png", {0, 0, 36, 36}, {17, 17, 2, 2}};
constexpr Color rowColor{113, 57, 17};

}  // namespace

bool TermsPopup::init(Answer answered) {
    if (!PopupBaseLayer::init()) return false;
    answerCallback = std::move(answered);
    NineSlice* const panel = kit::panel(contentLayer, {512, 616}, panelSkin);
    kit::title(panel, LocalizedString("terms_popup_title", "利用規約など"), {255, 575}, 32);

    // Rows are made by hand from the skin's parts, so that the tap handler can be passed directly
    // to the item. The helper captures by reference and is used only during init().
    const auto document = [&](const char* key, const char* name, float y, WebPage page) {
        // The page is captured by value because `open` runs after init() has returned; its address
        // is built at the tap.
        const auto open = [page](MenuItem&) { director().pushScene(routes::webPage(getURL(page))); };
        const ref<MenuItemFile> row =
            MenuItemFile::create(rowSkin.file, rowSkin.cut, rowSkin.center, Size{364, 74}, open);
        // The caption is skipped if the row couldn't be added to the panel.
        if (!kit::addItem(panel, row, {255, y})) return;
        row->setAllowContinuousTap(true);
        kit::text(row, LocalizedString(key, name), row->size().center(), 28, rowColor)->setSpacing(-2);
    };
    // The rows are 99 apart and 74 high, which leaves a gap of 25 between them.
    document("terms_popup_terms", "利用規約", 461, WebPage::Terms);
    document("terms_popup_privacy", "プライバシーポリシー", 362, WebPage::Privacy);

    NineSlice* const frame = kit::nineSlice(panel, noteSkin, {366, 128}, {255, 227});
    kit::text(frame,
              LocalizedString("terms_popup_desc",
                              "このゲームをプレイするには\n上記の利用規約に同意して\nいただく必要があります"),
              {184, 65}, 22);

    // Two buttons of 204 centred at 147 and 365 cover 45 to 249 and 263 to 467, so the 512 wide
    // panel keeps 45 free on both sides and 14 between them.
    const Size half{204, 88};
    kit::button(panel, {kit::skins::greenButton, half, {28}},
                LocalizedString("terms_popup_cancel", "同意しない"), {147, 87}, [this] { answer(false); })
        ->setIsOK(false);
    kit::button(panel, {kit::skins::blueButton, half, {28, kit::blueOutline}},
                LocalizedString("terms_popup_ok", "同意する"), {365, 87}, [this] { answer(true); });
    return true;
}

// The callback runs while the popup is still open, and closing follows for either answer. The
// callback may be empty.
void TermsPopup::answer(bool agreed) {
    if (answerCallback) answerCallback(agreed);
    closeAlert();
}

}  // namespace dov
