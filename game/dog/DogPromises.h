#pragma once

/// What the visitors of the home's sky leave behind. The dog brings it with its next fetch, see
/// DogBonusManager.
namespace dov::dogPromises {

/// The UFO's own treasure the first time, later a redcow. Nothing more while a promise is open.
bool promiseFromUfo();
bool promiseFromAirplane();

}  // namespace dov::dogPromises
