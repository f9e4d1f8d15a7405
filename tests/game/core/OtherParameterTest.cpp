/*
 * Compares the numbers OtherParameter hands out with the first row of other_parameters.json, so
 * the expectations follow the table when its values change.
 */
#include "game/core/OtherParameter.h"

#include <gtest/gtest.h>

#include "engine/base/Format.h"
#include "game/core/tables/ResourceUtils.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

TEST(OtherParameter, ReadsItsTable) {
    const TestSave save;
    const MasterDataRow& row = ResourceUtils::getMasterData("other_parameters.json").at(0);
    const OtherParameter& numbers = *OtherParameter::getInstance();
    EXPECT_EQ(format("%d:%d,%d", numbers.getSparrowBonusDiaPer(), numbers.getSparrowBonusDiaNum(),
                     numbers.getSparrowBonusFeverPer()),
              row.text("sparrow_video_bonus"));
    // The conversion is a plain product with the table's rate, without a floor at zero: -2 tickets
    // give minus twice the rate.
    EXPECT_EQ(numbers.convertTicketToDia(3), 3 * row.integer("ticket_to_dia"));
    EXPECT_EQ(numbers.convertTicketToDia(-2), -2 * row.integer("ticket_to_dia"));
    EXPECT_EQ(numbers.getStopLevel(), row.integer("stop_level"));
}

}  // namespace
}  // namespace dov
