#pragma once

#include "game/shop/ShopLevelContent.h"

namespace dov {

class HuntTool;

/// A hunt item or a trap in the shop. Its name, rank and level are the tool's own.
class ShopTool : public ShopLevelContent {
  public:
    const HuntTool& getTool() const { return *tool; }
    /// The animal that the tool mainly catches.
    const std::string& getTargetName() const;
    int getLevel() const override;

  protected:
    using ShopLevelContent::ShopLevelContent;
    ~ShopTool() = default;

    /// Reads the prices, and the tool's id from `toolColumn`.
    void readRow(MasterColumns& columns, const char* toolColumn);
    void setTool(HuntTool& sold, int mainTargetId);

    HuntTool* tool = nullptr;

  private:
    int targetId = 0;
};

}  // namespace dov
