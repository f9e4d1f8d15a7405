#pragma once

#include "tools/assetc/data/Tables.h"

namespace dov {

/// Reports rows that are valid by themselves but don't fit together. assets/README.md lists the rules.
void checkRules(const Tables& tables, Report& report);

}  // namespace dov
