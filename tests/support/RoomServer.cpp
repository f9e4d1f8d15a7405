/*
 * Runs the room server as a child process and points the game's host for pair hunts to it. The
 * constructor blocks until the server has printed its ports, and the destructor kills it and
 * clears the host.
 */
#include "tests/support/RoomServer.h"

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <stdexcept>
#include <thread>
#include <utility>

#include "engine/net/Http.h"
#include "engine/scene/Director.h"
#include "game/core/Hosts.h"

namespace dov {

RoomServer::RoomServer(int silenceSeconds, const std::string& pemFile) {
    int toServer[2];
    int fromServer[2];
    // The flag closes these ends in the child. The copies that dup2 makes there don't inherit it
    // and stay open.
    if (pipe2(toServer, O_CLOEXEC) != 0 || pipe2(fromServer, O_CLOEXEC) != 0)
        throw std::runtime_error("no pipe");
    posix_spawn_file_actions_t streams;
    posix_spawn_file_actions_init(&streams);
    posix_spawn_file_actions_adddup2(&streams, toServer[0], STDIN_FILENO);
    posix_spawn_file_actions_adddup2(&streams, fromServer[1], STDOUT_FILENO);
    std::string words[] = {"node", "tests/rooms/server.js", std::to_string(silenceSeconds), pemFile};
    char* const arguments[] = {words[0].data(), words[1].data(), words[2].data(), words[3].data(), nullptr};
    posix_spawnp(&process, "node", &streams, nullptr, arguments, environ);
    posix_spawn_file_actions_destroy(&streams);
    close(toServer[0]);
    // While this process held the writing end, the loop below would never see the end of the
    // output of a server that failed to start.
    close(fromServer[1]);
    input = toServer[1];

    std::string port;
    for (char digit = 0; read(fromServer[0], &digit, 1) == 1 && digit != '\n';) port += digit;
    close(fromServer[0]);
    if (port.empty()) throw std::runtime_error("the room server did not start");
    // The line is one port or two: "4000 4001" gives 4000 for HTTP and 4001 for TLS.
    const size_t space = port.find(' ');
    if (space != std::string::npos) tlsPort = port.substr(space + 1);
    hosts::pairHunt = "http://127.0.0.1:" + port.substr(0, space);
    // Removes the canned responses that a fixture may have set.
    http::answerWith({});
}

RoomServer::~RoomServer() {
    kill();
    close(input);
    hosts::pairHunt.clear();
}

void RoomServer::kill() {
    // A process number of 0 would send the signal to the test's own process group. The exchange
    // below sets it to 0, so that the destructor can call this again.
    if (process <= 0) return;
    ::kill(process, SIGKILL);
    waitpid(std::exchange(process, 0), nullptr, 0);
}

void RoomServer::freeze() { ::kill(process, SIGSTOP); }

bool RoomServer::waitFor(const std::function<bool()>& condition, double seconds) {
    const auto end = std::chrono::steady_clock::now() + std::chrono::duration<double>(seconds);
    while (!condition()) {
        if (std::chrono::steady_clock::now() > end) return false;
        std::this_thread::sleep_for(std::chrono::milliseconds(2));
        // Runs the posted work without stepping a frame, so the game's clock stands still.
        director().runPosted();
    }
    return true;
}

}  // namespace dov
