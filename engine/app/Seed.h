#pragma once

#include <cstdint>

namespace dov::seed {

/// A number from the system's random source, for the seed of a generator or an id that must not be guessed.
/// In scripts and tests the numbers are a fixed sequence, so that a run can be repeated.
uint32_t next();
void fix(uint32_t number);
void release();

}  // namespace dov::seed
