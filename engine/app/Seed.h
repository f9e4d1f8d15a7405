#pragma once

#include <cstdint>

namespace dov::seed {

/// A seed for a random generator. It comes from the system, except in scripts and tests: there the seeds are
/// a fixed sequence, so that a run can be repeated.
uint32_t next();
void fix(uint32_t number);
void release();

}  // namespace dov::seed
