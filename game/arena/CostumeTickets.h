#pragma once

namespace dov {

class Costume;

/// Exchanges one ticket from a crossover exam for its costume and returns that costume, or null if none was
/// exchanged. A ticket is kept until the player's progress has unlocked its costume.
const Costume* exchangeCostumeTicket();

}  // namespace dov
