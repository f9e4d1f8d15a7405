#include "engine/base/Format.h"
#include "engine/io/Json.h"
#include "engine/net/SocketProtocol.h"
#include "game/core/Hosts.h"
#include "game/guild/PairHuntEvents.h"
#include "game/guild/SocketIOManager.h"
#include "tests/support/GameTest.h"
#include "tests/support/RoomServer.h"

namespace dov {
namespace {

using Lines = std::vector<std::string>;

/// The game's events tell of no player in particular; with several clients in one process each test says
/// whose they are by what it does.
struct Rooms : GameTest {
    Rooms() {
        for (Event<>* event : {&events::pairHuntDidConnected, &events::pairHuntDidClosed,
                               &events::pairHuntDidReceieveRoomId, &events::pairHuntMatchingSucceed,
                               &events::pairHuntFailedPairing, &events::pariHuntDidMemberDisconnected})
            listeners.on(*event, [this, event] { heard.emplace_back(event->name); });
        listeners.on(events::pairHuntDidReceieveMessage,
                     [this](const events::PairHuntMessage& e) { heard.push_back(e.key + "=" + e.value); });
        listeners.on(events::pairHuntError, [this](const events::PairHuntError& e) {
            heard.push_back(format("%d %s", e.error_no, e.message));
        });
    }
    /// The next events, once there are that many.
    Lines next(size_t count = 1) {
        EXPECT_TRUE(RoomServer::waitFor([&] { return heard.size() >= count; }));
        return std::exchange(heard, {});
    }
    void connect(SocketIOManager& player) {
        player.connect();
        ASSERT_EQ(next(), Lines{"NotifPairHuntDidConnected"});
    }

    SocketIOManager host, guest, third;
    Listeners listeners;
    Lines heard;
};

TEST_F(Rooms, HostAndGuestMeetAndAThirdIsRefused) {
    const RoomServer server;
    for (SocketIOManager* player : {&host, &guest, &third}) connect(*player);
    host.requestBecomeHost();
    ASSERT_EQ(next(), Lines{"NotifPairHuntDidReceieveRoomId"});
    EXPECT_EQ(host.getRoomId(), "r1");
    host.emitMessage("join_guest", "r2");  // its answer also shows that the server has made the room by now
    EXPECT_EQ(next(), Lines{"4 no such room"});

    guest.emitMessage("join_guest", "r1");
    EXPECT_EQ(next(2), (Lines{"NotifPairHuntMatchingSucceed", "answer_pairing=r1"}));
    EXPECT_TRUE(host.getDidMatched());
    EXPECT_EQ(guest.getRoomId(), "r1");

    third.emitMessage("join_guest", "r1");
    EXPECT_EQ(next(2), (Lines{"NotifPairHuntFailedPairing", "answer_pairing=no"}));
    EXPECT_EQ(third.getRoomId(), "");

    const std::string value = "\"わん\" \\ :::\n🐕" + std::string(20000, 'x');
    guest.sendMessage("said", value);
    EXPECT_EQ(next(), Lines{"said=" + value});

    guest.disconnect();
    EXPECT_EQ(next(), Lines{"NotifPariHuntDidMemberDisconnected"});
    EXPECT_FALSE(guest.getIsConnected());
    EXPECT_EQ(guest.getRoomId(), "");
}

TEST_F(Rooms, RubbishIsIgnored) {
    const RoomServer server;
    connect(host);
    for (const char* frame :
         {"", "5", "9::", "5:::", "5:::{", R"(5:::{"name":"room"})",
          R"(5:::{"name":"room","args":[{"room":7}]})", R"(5:::{"name":"msg","args":[{"key":"a"}]})",
          R"(5:::{"name":"msg","args":{"key":"a","value":"b"}})",
          R"(5:::{"name":"error","args":[{"error_no":"4","message":"m"}]})",
          R"(5::/other:{"name":"guest_joined"})"})
        host.emitMessage("echo_frame", frame);
    host.emitMessage("echo_frame", R"(5:::{"name":"msg","args":[{"key":"answer_pairing","value":"north"}]})");
    EXPECT_EQ(next(), Lines{"answer_pairing=north"});
    EXPECT_EQ(host.getRoomId(), "north");

    host.emitMessage("echo_frame", std::string(WebSocket::longestMessage + 1, 'x'));
    EXPECT_EQ(next(), Lines{"NotifPairHuntDidClosed"});
    EXPECT_EQ(host.getRoomId(), "");
}

TEST_F(Rooms, AServerThatVanishesClosesTheConnection) {
    RoomServer server;
    connect(host);
    server.kill();
    EXPECT_EQ(next(), Lines{"NotifPairHuntDidClosed"});
    EXPECT_FALSE(host.getIsConnected());
}

TEST_F(Rooms, HeartbeatsKeepTheConnectionAndSilenceEndsIt) {
    RoomServer server(3);
    connect(host);
    EXPECT_FALSE(RoomServer::waitFor([&] { return !heard.empty(); }, 4));
    server.freeze();
    EXPECT_EQ(next(), Lines{"NotifPairHuntDidClosed"});
}

TEST_F(Rooms, WithoutAServerNothingHappens) {
    host.connect();
    EXPECT_EQ(http::underWay(), 0) << "there is no default address";
    host.sendMessage("key", "value");
    host.disconnect();

    hosts::pairHunt = "https://rooms.invalid";
    host.connect();
    frame(2);
    hosts::pairHunt.clear();
    EXPECT_FALSE(host.getIsConnected());
    EXPECT_EQ(heard, Lines{});
}

TEST(SocketHandshake, OnlyASessionThatFitsIntoAnAddressIsTaken) {
    const auto good = socketProtocol::readHandshake("aB-3_:25:60:htmlfile,websocket");
    ASSERT_TRUE(good);
    EXPECT_EQ(good->session, "aB-3_");
    EXPECT_EQ(good->silenceSeconds, 25);
    for (const char* bad : {"", "<html>", ":25:60:websocket", "../x:25:60:websocket",
                            "a\r\nb:25:60:websocket", "ab:25:60:xhr-polling", "ab:25:60:nowebsocket"})
        EXPECT_FALSE(socketProtocol::readHandshake(bad)) << bad;
}

}  // namespace
}  // namespace dov
