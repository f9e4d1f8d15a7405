/*
 * Connects script commands to the save, the prepared players and the virtual machine. Each handler
 * returns an empty string on success and otherwise an error message, so faultOf turns the
 * exceptions of the parsing functions into such messages. beginAsPlayer serves both the command
 * "player" and callers outside of scripts.
 */
#include "desktop/GameCommands.h"

#include <filesystem>
#include <stdexcept>

#include "desktop/PhoneSettings.h"
#include "desktop/PreparedPlayer.h"
#include "desktop/VirtualMachine.h"
#include "desktop/automation/Lifecycle.h"
#include "engine/app/Application.h"
#include "engine/app/FrameLoop.h"
#include "engine/base/Format.h"
#include "engine/io/Files.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"

namespace dov {
namespace {

using Values = ScriptCommand::Values;

// Catches std::runtime_error and the types derived from it, such as
// std::filesystem::filesystem_error. Other exceptions pass through.
std::string faultOf(const std::function<void()>& work) {
    try {
        work();
        return {};
    } catch (const std::runtime_error& fault) {
        return fault.what();
    }
}

std::string compare(const std::string& what, int found, double wanted) {
    return found == wanted ? "" : format("%s is %d, not %d", what, found, static_cast<int>(wanted));
}

std::string setPhone(const Values& v, Window*) {
    return faultOf([&] {
        const auto [name, value] = phoneSettings::parse(v.text(0));
        // The engine keeps the platform itself; the other settings belong to the virtual machine.
        if (name == "platform") {
            setPlatform(phoneSettings::toPlatform(value));
        } else {
            virtualMachine::set(name, value);
        }
    });
}

std::string restart(const Values&, Window*) {
    lifecycle::startAgain();
    // The services are connected after the new start, as beginAsPlayer does after it clears the
    // frame loop.
    virtualMachine::connectServices();
    return {};
}

std::string expectValue(const Values& v, Window*) {
    return compare(v.text(0), UserData::getInstance()->getValueForKey(v.text(0), 0), v.number(1));
}

std::string expectStock(const Values& v, Window*) {
    const Foods* const food = FoodManager::getInstance()->getFood(static_cast<int>(v.number(0)));
    return food ? compare("the stock of " + v.text(0), food->getOwnNum(), v.number(1))
                : "there is no such food";
}

}  // namespace

std::vector<ScriptCommand> gameCommands() {
    return {
        {"player NAME", [](const Values& v, Window*) { return beginAsPlayer(v.text(0)); }, true},
        {"given \"text\"",
         [](const Values& v, Window*) { return faultOf([&] { preparedPlayer::apply(v.text(0)); }); }},
        {"phone NAME", setPhone},
        {"restart", restart},
        {"expect value NAME N", expectValue},
        {"expect stock ID N", expectStock},
    };
}

std::string beginAsPlayer(const std::string& name) {
    // The check comes before load, so an existing save is left unchanged and the game isn't reset.
    if (std::filesystem::exists(files::writableFolder() + "data.db"))
        return "there is a save in " + files::writableFolder() + "; a prepared player needs an empty folder";
    // The fault is kept, not returned at once, so that the frame loop is cleared and the services
    // are connected even if a line of the player was invalid.
    std::string fault = faultOf([&] { preparedPlayer::load(name); });
    frameLoop::clear();  // resets the game, so that it loads the save as at any other start
    virtualMachine::connectServices();
    return fault;
}

}  // namespace dov
