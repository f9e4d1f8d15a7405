/*
 * Reads and changes the table of owned recipe ids; reads go through a kept copy, which both
 * writers drop so that the next read queries the table again.
 */
#include "game/restaurant/Recipes.h"

#include <algorithm>

namespace dov {

const std::vector<int>& Recipes::getAllTypeIds() const {
    return owned.get([] { return rows<int>("select type_id from recipes"); });
}

bool Recipes::HasRecipe(int id) const {
    const std::vector<int>& ids = getAllTypeIds();
    return std::find(ids.begin(), ids.end(), id) != ids.end();
}

bool Recipes::buyRecipe(int id) {
    // An id that is already there counts as success and isn't inserted twice.
    const bool isStored = HasRecipe(id) || write("insert into recipes (type_id) values(?)", id);
    owned.forget();
    return isStored;
}

bool Recipes::removeRecipe(int id) {
    const bool isStored = write("delete from recipes where type_id=?", id);
    owned.forget();
    return isStored;
}

}  // namespace dov
