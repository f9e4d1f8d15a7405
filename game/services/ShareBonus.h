#pragma once

/// Sharing a picture of the camera brings back a hunt point, once in 24 hours.
namespace dov::shareBonus {

/// Closed also while no hunt point is missing, and during the opening tutorial.
bool isOpen();
/// Gives the point and begins the 24 hours. False while the last ones still run, and when it could not be
/// stored.
bool pay();

}  // namespace dov::shareBonus
