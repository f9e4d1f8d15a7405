#pragma once

#include <algorithm>
#include <iterator>
#include <vector>

namespace dov {

/// Takes all that fits out of a list and answers it. So it dies after the list is whole again, because what
/// dies may come back to that list: a closure frees a node, its end sends an event, and somebody starts a
/// timer.
template <class T, class Fits>
std::vector<T> takeOut(std::vector<T>& list, const Fits& fits) {
    const auto first =
        std::stable_partition(list.begin(), list.end(), [&](const T& each) { return !fits(each); });
    std::vector<T> taken(std::make_move_iterator(first), std::make_move_iterator(list.end()));
    list.erase(first, list.end());
    return taken;
}

}  // namespace dov
