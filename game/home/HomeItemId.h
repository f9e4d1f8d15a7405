#pragma once

namespace dov {

/// An item and its count, as used for the home floor, the dog's finds and some rewards. One range of ids
/// covers all kinds of items.
struct HomeItemId {
    static constexpr int dia = 0;             // ids between this and the next one are foods
    static constexpr int anyJunkItem = 9999;  // junk item n is 9999 + n
    static constexpr int redcow = 19999;      // a drink that gives back a hunt point

    static constexpr int ofJunkItem(int junkItem) { return anyJunkItem + junkItem; }

    int id = dia;
    int num = 0;
};

}  // namespace dov
