#pragma once

/// Items that the UFO and the airplane leave for the dog. It fetches them later, see DogBonusManager.
namespace dov::dogPromises {

/// Promises the UFO's own treasure the first time, later a redcow. Does nothing while a promise is open.
bool promiseFromUfo();
bool promiseFromAirplane();

}  // namespace dov::dogPromises
