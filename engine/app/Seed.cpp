/*
 * Draws from a seeded `mt19937` between `fix` and `release`, and from `std::random_device` the
 * rest of the time.
 */
#include "engine/app/Seed.h"

#include <optional>
#include <random>

namespace dov::seed {
namespace {

std::optional<std::mt19937> fixed;

}  // namespace

uint32_t next() {
    if (fixed) return static_cast<uint32_t>((*fixed)());
    return std::random_device{}();
}

void fix(uint32_t number) { fixed.emplace(number); }
void release() { fixed.reset(); }

}  // namespace dov::seed
