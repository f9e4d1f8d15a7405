/*
 * Connects real socket clients to a local RoomServer and checks pairing, the chase of two players,
 * certificates and the ways a connection ends. The fixture's clients report through global events,
 * which collect in one list as texts; next() waits for them and empties the list. Each step should
 * therefore fetch its events before the next one starts. BareClient works below the game and is
 * used where the raw connection matters. A server has to exist before a client connects, since
 * there is no default address.
 */
#include <chrono>
#include <cstdlib>

#include "desktop/PreparedPlayer.h"
#include "engine/base/Format.h"
#include "engine/io/Json.h"
#include "engine/net/SocketProtocol.h"
#include "game/chase/screens/ChaseObject.h"
#include "game/chase/screens/ChaseStageLayer.h"
#include "game/chase/screens/HuntGameChaseScene.h"
#include "game/core/Hosts.h"
#include "game/guild/PairHuntEvents.h"
#include "game/guild/SocketIOManager.h"
#include "tests/support/Chasing.h"
#include "tests/support/GameTest.h"
#include "tests/support/RoomServer.h"

namespace dov {
namespace {

using Lines = std::vector<std::string>;

/// A socket client without the game. It also records the end of the connection.
struct BareClient final : SocketClient::Delegate {
    explicit BareClient(const std::string& server) : client(SocketClient::create(server, *this)) {}
    void onConnect() override { heard.emplace_back("connected"); }
    void onMessage(const std::string& text) override { heard.push_back(text); }
    void onClose() override { hasEnded = true; }
    void onError(const std::string&) override { hasEnded = true; }

    /// Waits for this message. False if the connection ends first.
    bool hears(const std::string& text) {
        const auto hasHeard = [&] { return std::ranges::count(heard, text) > 0; };
        // Running out of time fails the test, while an ended connection merely gives false. The
        // list is never cleared, so a message that came before this call counts too.
        EXPECT_TRUE(RoomServer::waitFor([&] { return hasHeard() || hasEnded; }));
        return hasHeard();
    }
    bool hearsEchoOf(const std::string& text) {
        // The server sends the given frame back as it is. The prefix "3:::" marks a plain message,
        // and the client hands on only the text behind it.
        client->emit("echo_frame", json::writeTexts({{"message", "3:::" + text}}));
        return hears(text);
    }

    Lines heard;
    bool hasEnded = false;
    // Declared last, so the fields that the callbacks use exist before the client is created and
    // outlive it.
    ref<SocketClient> client;
};

/// An event of the game doesn't name the client that sent it, so each test makes sure that only one client
/// can have sent it.
struct Rooms : GameTest {
    Rooms() {
        setenv("http_proxy", "http://127.0.0.1:1", 1);  // this proxy must not be used for local servers
        // Events without data are recorded by name, messages as "key=value" and errors as number
        // and text, for example "4 no such room".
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
    /// Waits for this many events, and returns and clears them.
    Lines next(size_t count = 1) {
        EXPECT_TRUE(RoomServer::waitFor([&] { return heard.size() >= count; }));
        // The count is a minimum: everything that has arrived is returned, so comparing the whole
        // list also reveals an event too many.
        return std::exchange(heard, {});
    }
    void connect(SocketIOManager& player) {
        player.connect();
        // Waiting here keeps the connection events of several players from mixing.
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
    host.emitMessage("join_guest", "r2");  // its response shows that room r1 exists by now
    EXPECT_EQ(next(), Lines{"4 no such room"});

    guest.emitMessage("join_guest", "r1");
    // The answer carries the room id and also sets it in the guest. For the third player the
    // answer is "no", and its room id stays empty.
    EXPECT_EQ(next(2), (Lines{"NotifPairHuntMatchingSucceed", "answer_pairing=r1"}));
    EXPECT_TRUE(host.getDidMatched());
    EXPECT_EQ(guest.getRoomId(), "r1");

    third.emitMessage("join_guest", "r1");
    EXPECT_EQ(next(2), (Lines{"NotifPairHuntFailedPairing", "answer_pairing=no"}));
    EXPECT_EQ(third.getRoomId(), "");

    // Quotes, a backslash, the protocol's own separator, a line break and an emoji must survive
    // the escaping. The long tail goes far beyond the 125 bytes of a short WebSocket frame.
    const std::string value = "\"わん\" \\ :::\n🐕" + std::string(20000, 'x');
    guest.sendMessage("said", value);
    EXPECT_EQ(next(), Lines{"said=" + value});

    guest.disconnect();
    EXPECT_EQ(next(), Lines{"NotifPariHuntDidMemberDisconnected"});
    EXPECT_FALSE(guest.getIsConnected());
    EXPECT_EQ(guest.getRoomId(), "");
}

TEST_F(Rooms, APairChaseShowsThePartnersStepsAndSendsItsOwn) {
    const RoomServer server;
    preparedPlayer::load("middle");
    // The chase scene talks through the shared instance, so that one has to be the host here
    // instead of the fixture's own.
    SocketIOManager& player = *SocketIOManager::getInstance();
    connect(player);
    connect(guest);
    player.requestBecomeHost();
    next();
    player.emitMessage("join_guest", "r2");  // the response shows that room r1 exists by now
    next();
    guest.emitMessage("join_guest", "r1");
    next(2);

    const ref<Stage> stage = drawnStage({"..", "..", "..", ".."}, {{"pairhunt_limit_time_sec", "30"},
                                                                   {"pairhunt_start_distance", "100"},
                                                                   {"pairhunt_target_speed", "0"}});
    show(Scene::with<HuntGameChaseScene>(1, HuntEventManager::hunting, HuntEventManager::pairHost, stage,
                                         false));
    ASSERT_TRUE(until([&] { return sees("hunt_game_label_start_3.png"); }));
    wait(3);
    const ChaseStageLayer* field = nullptr;
    director().runningScene()->forEachBelow([&](Node& node) {
        // Keeps the first match of the walk. The scene owns the layer, so the pointer is good only
        // while this scene is shown.
        if (!field) field = dynamic_cast<ChaseStageLayer*>(&node);
    });
    ASSERT_TRUE(field);

    guest.sendMessage("move", "1,1");
    guest.sendMessage("move", "0,2");
    // Both moves must have arrived before the wait, which gives the partner time to walk. The
    // texts are column and row, so it ends in column 0, row 2.
    next(2);
    wait(0.5);
    EXPECT_NEAR(field->getCharaPair()->position().x, field->convertPositionFromGrid(0, 2).x, 0.1);
    EXPECT_NEAR(field->getCharaPair()->position().y, field->convertPositionFromGrid(0, 2).y, 0.1);

    tap(stepRight);
    wait(0.5);
    // The player's step is sent as its new place, column 1 and row 1, and the guest receives it.
    EXPECT_EQ(next(), Lines{"move=1,1"});
}

TEST_F(Rooms, ASecureSocketTalksOnlyToAServerWhoseCertificateIsTrustedAndItsOwn) {
    const auto certify = [this](const std::string& file, const char* name) {
        // Makes a self-signed certificate for the given name. The .crt file is what a client can
        // trust; the .pem file also holds the key and is what the server presents.
        const std::string command = format(
            "cd '%s' && openssl req -x509 -newkey ec -pkeyopt ec_paramgen_curve:P-256 -nodes -days 2 -subj "
            "/CN=%s "
            "-addext subjectAltName=DNS:%s -keyout key -out %s.crt 2> /dev/null && cat key %s.crt > %s.pem",
            folder(), name, name, file, file, file);
        ASSERT_EQ(std::system(command.c_str()), 0);
    };
    certify("own", "localhost");
    certify("forged", "localhost");
    certify("foreign", "rooms.invalid");
    // "forged" has the right name but is not the certificate that the client trusts. "foreign" is
    // trusted but made out to another host. Each refusal thus has a single cause.
    const struct {
        std::string presented, trusted;
        bool isAccepted;
    } cases[] = {{"own", "own", true}, {"forged", "own", false}, {"foreign", "foreign", false}};

    for (const auto& [presented, trusted, isAccepted] : cases) {
        SCOPED_TRACE(presented);
        const RoomServer server(600, folder() + presented + ".pem");
        const std::string address = "https://localhost:" + server.securePort();
        EXPECT_FALSE(BareClient(address).hears("connected")) << "the certificate is not trusted yet";

        // HTTP trusts only the system's certificates, so the session is opened without TLS and then reused.
        std::optional<HttpResponse> handshake;
        http::get(hosts::pairHunt + "/socket.io/1/", [&](const HttpResponse& came) { handshake = came; });
        ASSERT_TRUE(RoomServer::waitFor([&] { return handshake.has_value(); }));
        // Answers the next client's request with the session fetched above, so that only its
        // socket has to pass the certificate check.
        http::answerWith([handshake](const HttpRequest&) { return *handshake; });

        // OpenSSL reads its trusted certificates from this file. It is set after the first
        // attempt, which has to fail without it, and removed again for the next round.
        setenv("SSL_CERT_FILE", (folder() + trusted + ".crt").c_str(), 1);
        BareClient player(address);
        EXPECT_EQ(player.hears("connected") && player.hearsEchoOf("わん"), isAccepted);
        unsetenv("SSL_CERT_FILE");
    }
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
    // Frames arrive in order, so if this valid message is the only event, everything before it was
    // dropped. Among the dropped ones are a room that is a number, an error number that is a text
    // and an event for another endpoint.
    host.emitMessage("echo_frame", R"(5:::{"name":"msg","args":[{"key":"answer_pairing","value":"north"}]})");
    EXPECT_EQ(next(), Lines{"answer_pairing=north"});
    EXPECT_EQ(host.getRoomId(), "north");

    // One byte above the limit is not ignored like the frames before but closes the connection,
    // which also clears the room id.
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

TEST_F(Rooms, HeartbeatsAreAnswered) {
    const RoomServer server;
    connect(host);
    host.emitMessage("confirm_heartbeats", "");
    // Only the second event is checked. If fewer arrive, at() throws instead of reading past the
    // end.
    EXPECT_EQ(next(2).at(1), "heartbeat=heard");
}

/// On a busy computer, the connection may end later, or even before the echo. Neither fails this test.
TEST_F(Rooms, SilenceEndsTheConnectionCountedFromTheLastMessage) {
    using namespace std::chrono;
    RoomServer server(2);
    BareClient player(hosts::pairHunt);
    const auto hasEnded = [&] { return player.hasEnded; };
    // Lets about one second of silence pass before the echo. If the limit of 2 s were counted from
    // the connection, the end would come about 1 s after the echo and miss the 1900 ms below.
    const bool stands = player.hears("connected") && !RoomServer::waitFor(hasEnded, 1);
    // Taken before the echo is requested, so a slow echo can only lengthen the measured time and
    // never fails the lower bound.
    const auto beforeEcho = steady_clock::now();
    const bool hasEchoed = stands && player.hearsEchoOf("last words");
    // The frozen server sends nothing more, so the client itself has to notice the silence.
    server.freeze();
    EXPECT_TRUE(RoomServer::waitFor(hasEnded));
    EXPECT_TRUE(!hasEchoed || steady_clock::now() - beforeEcho > milliseconds(1900));
}

TEST_F(Rooms, WithoutAServerNothingHappens) {
    host.connect();
    EXPECT_EQ(http::underWay(), 0) << "there is no default address";
    // Sending and disconnecting without a connection must be harmless and raise no event.
    host.sendMessage("key", "value");
    host.disconnect();

    // Names under .invalid are reserved and never resolve, so this attempt cannot reach a server.
    // The address is global and is cleared again for later tests.
    hosts::pairHunt = "https://rooms.invalid";
    host.connect();
    frame(2);
    hosts::pairHunt.clear();
    EXPECT_FALSE(host.getIsConnected());
    EXPECT_EQ(heard, Lines{});
}

TEST(SocketHandshake, OnlyASessionThatFitsIntoAnAddressIsTaken) {
    // The fields are session, seconds of silence, a further time and the transports. The session
    // becomes part of an address, so a path or a line break in it is refused, and "websocket" must
    // be a whole entry in the last field.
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
