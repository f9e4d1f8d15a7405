#pragma once

#include <string>

namespace dov {

class MasterColumns;

/// The shelves of the shop. Types from `ShopTypeRedcow` onwards are paid in dia, the earlier ones in coins.
enum ShopType {
    ShopTypeNone,
    ShopTypeFood,
    ShopTypeHunt,
    ShopTypeTrap,
    ShopTypeCooking,
    ShopTypeRecipe,
    ShopTypeRedcow,
    ShopTypeCoin,
    ShopTypeRest,
    ShopTypeCostume,
};

/// Something that the shop sells. The object stores only master data; all that depends on the player,
/// such as levels and locks, is read at every call. So a pointer stays valid and up to date until the game
/// restarts.
class ShopContent {
  public:
    int getId() const { return id; }
    /// The id of the food, tool, costume … that is sold.
    int getContentId() const { return contentId; }
    ShopType getShopType() const { return type; }
    const std::string& getName() const { return name; }
    virtual int getPrice() const { return price; }
    bool isPaidInDia() const { return type >= ShopTypeRedcow; }

    /// The player rank from which the shop sells these goods.
    int getUnlockLevel() const { return unlockLevel; }
    virtual bool getIsLocked() const;
    /// The player's level of goods that have levels; -1 for a tool that the player doesn't own.
    virtual int getLevel() const { return 0; }
    /// Whether there is nothing more to buy.
    virtual bool isMaxLevel() const { return false; }
    virtual bool isOnShelf() const;

    /// Whether the shop offers the goods now.
    virtual bool isForSale() const { return isOnShelf() && !getIsLocked() && !isMaxLevel(); }
    /// Whether there are enough coins. Always true for goods that cost dia.
    bool canBuy() const;
    /// Takes the coins and hands over the goods, or does nothing and returns false. Goods for dia are handed
    /// over only inside a `payWithDia` of their price. Also sends events::shopAfterBuy and the analytics
    /// event.
    bool purchase() const;

    // Texts for a question before the purchase: title, caption of the button, and what the purchase brings.
    // No screen shows them; the lists of the shop have texts of their own.
    virtual std::string getTitle() const { return {}; }
    virtual std::string getOkButton() const { return {}; }
    virtual std::string getDescription() const { return {}; }

    std::string getIllustName() const { return getPicture("s"); }
    std::string getIllustNameForDetail() const { return getPicture("l"); }

  protected:
    /// `pictureName` is a format string for the size and the id of what is sold.
    explicit ShopContent(ShopType shelf, const char* pictureName = "") : type(shelf), picture(pictureName) {}
    ShopContent(const ShopContent&) = default;
    ~ShopContent() = default;

    virtual bool handOver() const = 0;
    virtual std::string getPicture(const char* size) const;
    /// Hides goods whose row refers to nothing that can be sold, and logs a warning.
    void leaveOut(const char* table);

    int id = 0;
    int contentId = 0;
    std::string name;
    int price = 0;
    int unlockLevel = 1;
    bool isWorldMode = false;

  private:
    bool isLeftOut = false;
    ShopType type;
    const char* picture;
};

}  // namespace dov
