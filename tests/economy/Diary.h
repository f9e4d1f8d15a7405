#pragma once

#include <map>
#include <vector>

namespace dov::economy {

/// The results of one simulated player. Days are fractions, counted from the first visit.
struct Diary {
    // Results of the first visit
    int longestFirstWait = 0;  // seconds with nothing to do
    int firstOrders = 0;
    int firstRank = 0;

    // The day on which each rank, place, order or target was reached
    std::map<int, double> ranks;
    std::map<int, double> places;
    std::map<int, double> mainOrders;
    std::map<int, double> extraOrders;
    std::map<int, double> targets;  // parts of the final goal

    /// The day of the final goal, or the last day if the player never reached it.
    double end = 0;
    bool didFinish = false;

    int hunts = 0;
    int extraExp = 0;      // experience from the extra orders
    int lostExtraExp = 0;  // the part of extraExp beyond the last rank
    std::map<int, int> examTries;
};

}  // namespace dov::economy
