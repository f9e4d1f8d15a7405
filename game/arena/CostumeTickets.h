#pragma once

namespace dov {

class Costume;

/// Exchanges one ticket that was won in a crossover exam for its costume, in one transaction, and returns
/// that costume. Null when none is owed. A ticket whose costume the player's progress has not reached stays
/// owed.
const Costume* exchangeCostumeTicket();

}  // namespace dov
