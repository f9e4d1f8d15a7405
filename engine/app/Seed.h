#pragma once

#include <cstdint>

namespace dov::seed {

/// What a random source starts from: the system's own randomness, or in scripts and tests one number after
/// the other that follow from a fixed one, so that the same play comes out again.
uint32_t next();
void fix(uint32_t number);
void release();

}  // namespace dov::seed
