#include "game/shop/screens/BeginnerPackBuyPopup.h"

#include "engine/text/BitmapLabel.h"
#include "game/app/LocalizedString.h"
#include "game/shop/BeginnerPackManager.h"
#include "game/shop/InAppPurchaseManager.h"
#include "game/ui/AlertView.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/FontUtils.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/shop_banner_popup_bg.png", {0, 0, 77, 82}, {38, 41, 2, 2}};
constexpr Size panelSize{592, 764};
constexpr Vec2 posterAt{296, 466};
constexpr const char* priceFont = "fonts/shopBannerBeginner.fnt";
constexpr Vec2 priceOnPoster{385, 56};
constexpr float roomForPrice = 175;
constexpr Vec2 regularPriceOnPoster{199, 372};
constexpr Vec2 timeCaptionAt{288, 172};
constexpr Vec2 timeAt{309, 173};
constexpr Vec2 cancelAt{162, 87};
constexpr Vec2 buyAt{428, 87};

constexpr kit::ButtonLook buttonLook(const char* file, Color outline) {
    return {{file, {0, 0, 101, 78}, {44, 0, 2, 78}}, {244, 78}, {26, outline}};
}

BeginnerPackManager& pack() { return *BeginnerPackManager::getInstance(); }

}  // namespace

bool BeginnerPackBuyPopup::init() {
    if (!PopupBaseLayer::init()) return false;
    pack().startCountdown();

    Node* const panel = kit::panel(contentLayer, panelSize, panelSkin);
    Node* const poster = kit::picture(panel, "images/shop_banenr_popup_img_beginner.png", posterAt);
    kit::picture(panel, "images/shop_banner_popup_img_beginner_label.png", posterAt);
    priceLabel = kit::bitmapText(poster, "", priceOnPoster, priceFont);
    regularPriceLabel = kit::bitmapText(poster, "", regularPriceOnPoster, priceFont, kit::rightMiddle);
    regularPriceLabel->setScale(0.6f);

    kit::text(panel, LocalizedString("beginner_pack_buy_popup_left", "販売終了まであと:"), timeCaptionAt,
              {.size = 24, .anchor = kit::rightMiddle});
    CountdownLabel::addTo(panel, timeAt, 38, CountdownLabel::hours, [] {
        return pack().getLeftTime();
    })->setAnchor(kit::leftMiddle);

    kit::button(panel, buttonLook("images/shop_banner_popup_btn_blue.png", kit::blueOutline).repeating(),
                LocalizedString("beginner_pack_buy_popup_buy", "購入する"), buyAt, [this] { buy(); });
    kit::button(panel, buttonLook("images/shop_banner_popup_btn_green.png", kit::greenOutline),
                LocalizedString("beginner_pack_buy_popup_cancel", "キャンセル"), cancelAt,
                [this] { closeAlert(); });
    return true;
}

void BeginnerPackBuyPopup::showAnimation(std::function<void()> closed) {
    PopupBaseLayer::showAnimation(std::move(closed));
    store.fetchPrices(*contentLayer, [this] { updatePrice(); }, [this] { closeAlert(); });
}

void BeginnerPackBuyPopup::backKey() {
    if (!store.isBuying()) closeAlert();
}

void BeginnerPackBuyPopup::updatePrice() {
    priceLabel->setText(pack().getPriceStr());
    FontUtils::shrinkWidthForBitmapFont(priceLabel, roomForPrice);
    regularPriceLabel->setText(pack().getRegularPriceStr());
}

void BeginnerPackBuyPopup::buy() {
    if (pack().isSoldOut()) return closeAlert();  // a restored purchase has arrived meanwhile
    store.buy(*contentLayer, BeginnerPackManager::productId, [this](bool isDelivered) {
        if (isDelivered) purchaseFinished();
    });
}

void BeginnerPackBuyPopup::purchaseFinished() {
    const auto [title, body] =
        InAppPurchaseManager::getInstance()->getDeliveryMessage(BeginnerPackManager::productId);
    AlertView::showMessageBox(title, body, [this](int) { closeAlert(); }, contentLayer);
}

}  // namespace dov
