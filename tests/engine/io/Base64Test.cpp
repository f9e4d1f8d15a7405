/*
 * Checks Base64 both ways on the same pairs, with zero, one and two padding signs, and then the
 * texts that decode() must refuse with a result that tests false.
 */
#include "engine/io/Base64.h"

#include <gtest/gtest.h>

namespace dov {
namespace {

TEST(Base64, ReadsAndWritesEveryLength) {
    const std::pair<std::string, std::string> cases[] = {{"", ""},
                                                         {"f", "Zg=="},
                                                         {"fo", "Zm8="},
                                                         {"foo", "Zm9v"},
                                                         {"foob", "Zm9vYg=="},
                                                         {{"\0\xff\xfe", 3}, "AP/+"},
                                                         {"\xfb\xf0", "+/A="}};
    for (const auto& [bytes, text] : cases) {
        EXPECT_EQ(base64::encode(bytes), text);
        EXPECT_EQ(base64::decode(text), bytes);
    }
}

TEST(Base64, RefusesWhatIsNot) {
    // Missing padding, padding in the middle or in excess, white space and the URL variant's minus
    // sign are all refused. "Zm9\n" has four characters, so a check of the length alone would let
    // it pass.
    for (const char* text : {"Zg", "Zg=", "Zg==Zg==", "Zm9\n", "Z===", "====", "Zm9-", "Zm 9"})
        EXPECT_FALSE(base64::decode(text)) << text;
}

}  // namespace
}  // namespace dov
