#pragma once

#include <algorithm>
#include <iterator>
#include <vector>

namespace dov {

/// Removes the matching elements from a list and returns them. Unlike with `std::erase_if`, they are
/// destroyed only after the list is consistent again. That matters when a destructor can reach the list: a
/// timer's closure frees a node, the node sends an event, and a handler starts a timer.
template <class T, class Fits>
std::vector<T> takeOut(std::vector<T>& list, const Fits& fits) {
    const auto first =
        std::stable_partition(list.begin(), list.end(), [&](const T& each) { return !fits(each); });
    std::vector<T> taken(std::make_move_iterator(first), std::make_move_iterator(list.end()));
    list.erase(first, list.end());
    return taken;
}

}  // namespace dov
