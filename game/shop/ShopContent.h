#pragma once

#include <string>

namespace dov {

class MasterColumns;

/// The shelves of the shop. What stands from redcows on costs dia, the rest coins.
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

/// Something that the shop sells. It holds only what its table says; prices, levels and locks are read from
/// the player's state at every call. So a pointer to it is never stale, and is valid as long as the game
/// runs.
class ShopContent {
  public:
    int getId() const { return id; }
    /// The food, tool, costume … that is sold.
    int getContentId() const { return contentId; }
    ShopType getShopType() const { return type; }
    const std::string& getName() const { return name; }
    virtual int getPrice() const { return price; }
    bool isPaidInDia() const { return type >= ShopTypeRedcow; }

    /// The rank of the player from which on it is sold.
    int getUnlockLevel() const { return unlockLevel; }
    virtual bool getIsLocked() const;
    /// How far the player has got with goods that grow; -1 before they are bought.
    virtual int getLevel() const { return 0; }
    /// There is no more of it to buy.
    virtual bool isMaxLevel() const { return false; }
    /// Whether it stands in the shop at all.
    virtual bool isOnShelf() const;

    /// Whether a tap offers it.
    virtual bool isForSale() const { return isOnShelf() && !getIsLocked() && !isMaxLevel(); }
    /// Whether there are enough coins. Dia are asked about when they are spent.
    bool canBuy() const;
    /// Takes the coins and hands over the goods, or does nothing and returns false. Goods for dia are
    /// handed over only inside a `payWithDia` of their price. The shop's pages and the reports hear of it
    /// from here.
    bool purchase() const;

    // The offer in words: a question, the caption of its yes, and what the purchase brings.
    virtual std::string getTitle() const { return {}; }
    virtual std::string getOkButton() const { return {}; }
    virtual std::string getDescription() const { return {}; }

    std::string getIllustName() const { return getPicture("s"); }
    std::string getIllustNameForDetail() const { return getPicture("l"); }

  protected:
    /// The picture's name has places for its size and the id of what is sold.
    explicit ShopContent(ShopType shelf, const char* pictureName = "") : type(shelf), picture(pictureName) {}
    ShopContent(const ShopContent&) = default;
    ~ShopContent() = default;

    virtual bool handOver() const = 0;
    virtual std::string getPicture(const char* size) const;
    /// Takes a row that has nothing to sell off its shelf, with a line in the log.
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
