#pragma once

namespace dov {

/// What lies on the home floor, what the dog brings and what some rewards are: one number for every kind of
/// thing, and how many there are.
struct HomeItemId {
    static constexpr int dia = 0;             // the ids up to the next one are foods
    static constexpr int anyJunkItem = 9999;  // junk item n is 9999 + n
    static constexpr int redcow = 19999;      // gives back a hunt point

    static constexpr int ofJunkItem(int junkItem) { return anyJunkItem + junkItem; }

    int id = dia;
    int num = 0;
};

}  // namespace dov
