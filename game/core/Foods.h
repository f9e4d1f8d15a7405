#pragma once

#include <string>
#include <vector>

#include "game/core/save/SQLiteBase.h"

namespace dov {

class MasterColumns;

/// One food, an ingredient or a dish: its row of the master table, and how many the player has. FoodManager
/// owns all foods for as long as the game runs.
class Foods : public SQLiteBase {
  public:
    /// A number of one food, for example as an ingredient of a dish.
    struct Stuff {
        int foodId = 0;
        int num = 0;
    };

    void read(MasterColumns& columns);

    /// Whether this food is for a later version of the game and not shown yet.
    bool isHidden() const { return hidden; }
    int getId() const { return id; }
    /// The position in the collection book.
    int getNoteIndex() const { return noteIndex; }
    const std::string& getName() const { return name; }
    const std::string& getDesc() const { return desc; }
    const std::string& getHowToGet() const { return howToGet; }
    const std::string& getNameMultiLine() const { return nameMultiLine; }
    // Coins and experience for each one that is sold, and for the first time that this dish is cooked.
    int getCoinServe() const { return coinServe; }
    int getExpServe() const { return expServe; }
    int getCoinFirst() const { return coinFirst; }
    int getExpFirst() const { return expFirst; }
    bool getNeedCooking() const { return needCooking; }
    const std::vector<Stuff>& getStuffs() const { return stuffs; }
    int getCookingTimeBase() const { return cookingTime; }
    // Prices in dia: for one missing unit of this ingredient, and to skip this dish's whole cooking time.
    int getShortcutStuffPrice() const { return shortcutStuffPrice; }
    int getShortcutTimePrice() const { return shortcutTimePrice; }
    int getGenreId() const { return genreId; }
    int getGuildPresentNum() const { return guildPresentNum; }
    bool getIsWorldMode() const { return isWorldMode; }
    bool getIsFish() const { return fish; }

    // The id decides the kind. Fish are meats with the `fish` flag.
    bool isMeat() const { return id < 500; }
    bool isVegetable() const { return id >= 500 && id < 1000; }
    bool isDish() const { return id >= 1000; }
    bool isFish() const { return fish; }

    int getOwnNum() const { return stock().num; }
    /// Sets the stock; a negative number is stored as 0.
    bool updateNum(int num);
    bool addNum();
    /// Returns the new stock. If too much was taken, the result is negative, although 0 is stored.
    int increaseNum(int count);

    bool getCanCook() const;
    /// The price in dia of all missing ingredients.
    int getDiamondForComplete() const;
    /// Takes the ingredients from the stock. A stock that is too small drops to 0 without an error, so check
    /// `getCanCook` before, or charge for the missing ingredients in the same transaction.
    bool startCooking();
    /// The cooking time in seconds, shortened by the player's cookware and costumes.
    int getCookingTime() const;

    /// Whether the player has ever had this food.
    bool isUnlocked() const { return stock().wasOwned; }
    bool isNew() const { return !isUnlocked(); }
    /// True for a dish that the player has never had and that isn't on a stove.
    bool isNewForRecipe() const;
    /// Whether this food is still marked as new in the collection book.
    bool isNewForNote() const { return stock().isNewForNote; }
    bool dismissNewFlagForNote();

  private:
    struct Stock {
        bool wasOwned = false;
        int num = 0;
        bool isNewForNote = false;
    };
    const Stock& stock() const;

    int id = 0;
    int noteIndex = 0;
    std::string name;
    std::string desc;
    std::string howToGet;
    std::string nameMultiLine;
    int coinServe = 0;
    int expServe = 0;
    int coinFirst = 0;
    int expFirst = 0;
    bool needCooking = true;
    std::vector<Stuff> stuffs;
    int cookingTime = 0;
    int shortcutStuffPrice = 0;
    int shortcutTimePrice = 0;
    int genreId = 0;
    int guildPresentNum = 0;
    bool isWorldMode = false;
    bool fish = false;
    bool hidden = false;
    mutable CopyOfSave<Stock> copy;
};

}  // namespace dov
