#pragma once

#include "tools/assetc/data/Tables.h"

namespace dov {

/// Reports what is wrong only for somebody who plays through the tables: a spot order that no rank can draw,
/// and a restaurant goal that opens a shop which may still be empty.
void checkProgress(const Tables& tables, Report& report);

}  // namespace dov
