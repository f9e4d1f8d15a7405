#pragma once

/// Items that UFO and airplane leave for the dog, which brings them with its next fetch, see DogBonusManager.
namespace dov::dogPromises {

/// Promises the UFO's own treasure the first time, later a redcow. Does nothing while a promise is open.
bool promiseFromUfo();
bool promiseFromAirplane();

}  // namespace dov::dogPromises
