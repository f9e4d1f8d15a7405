/*
 * Sends requests through the HTTP client to a small server on a local port and checks both the
 * bytes sent and the response delivered. The server thread takes one connection per prepared
 * reply, while the test thread steps the director until the callback arrives. Other tests replace
 * the network with a function that answers. Proxy settings, prepared answers and waiting requests
 * are state of the process and must be put back after use.
 */
#include "engine/net/Http.h"

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <sys/socket.h>
#include <unistd.h>

#include <thread>

#include "engine/scene/Director.h"

namespace dov {
namespace {

/// Answers one connection after the other with prepared bytes and records the requests.
class Server {
  public:
    explicit Server(std::vector<std::string> replies) : answers(std::move(replies)) {
        door = socket(AF_INET, SOCK_STREAM, 0);
        // The port stays zero, so the system picks a free one and tests do not compete for a fixed
        // number.
        sockaddr_in place{};
        place.sin_family = AF_INET;
        place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        EXPECT_EQ(bind(door, reinterpret_cast<sockaddr*>(&place), sizeof place), 0);
        listen(door, 8);
        socklen_t size = sizeof place;
        // Reads back the chosen port, which is needed to build the address.
        getsockname(door, reinterpret_cast<sockaddr*>(&place), &size);
        url = "http://127.0.0.1:" + std::to_string(ntohs(place.sin_port));
        worker = std::thread([this] {
            for (const std::string& answer : answers) serve(answer);
        });
    }
    ~Server() {
        shutdown(door, SHUT_RDWR);  // wakes the server if no request came
        if (worker.joinable()) worker.join();
        // The socket is closed after the thread has ended, so accept never works on a descriptor
        // that has been given away again.
        close(door);
    }
    // Waits until the server thread has ended, so the list can be read without a lock. The thread
    // ends after its last prepared reply, which means that a test must have used up all replies
    // before it asks, or this blocks.
    std::string request(size_t index) {
        if (worker.joinable()) worker.join();
        return index < requests.size() ? requests[index] : "";
    }
    std::string url;

  private:
    void serve(const std::string& answer) {
        const int guest = accept(door, nullptr, nullptr);
        if (guest < 0) return;
        std::string text;
        std::string buffer(1 << 16, '\0');
        // The full length is unknown until the blank line after the headers has arrived. With that
        // line at offset 30 and a content length of 5, it becomes 30 + 4 + 5 = 39, and reading
        // goes on until 39 bytes are there. Without a content length the position found is npos,
        // which is not below the head, so the body counts as empty.
        size_t whole = std::string::npos;
        while (text.size() < whole) {
            const ssize_t count = read(guest, buffer.data(), buffer.size());
            if (count <= 0) break;
            text.append(buffer, 0, static_cast<size_t>(count));
            const size_t head = text.find("\r\n\r\n");
            if (whole != std::string::npos || head == std::string::npos) continue;
            // The name with its colon and space is 16 characters long, and stoul stops at the line
            // end after the digits.
            const size_t length = text.find("Content-Length: ");
            whole = head + 4 + (length < head ? std::stoul(text.substr(length + 16)) : 0);
        }
        requests.push_back(text);
        EXPECT_EQ(write(guest, answer.data(), answer.size()), static_cast<ssize_t>(answer.size()));
        close(guest);
    }
    int door;
    std::vector<std::string> answers;
    std::vector<std::string> requests;
    std::thread worker;
};

// Extra headers must each bring their own line end. The server closes after one reply, so the
// client is told not to reuse the connection.
std::string reply(const std::string& status, const std::string& body, const std::string& headers = "") {
    return "HTTP/1.1 " + status + "\r\nConnection: close\r\n" + headers +
           "Content-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
}

struct Http : testing::Test {
    ~Http() override {
        // Takes away a prepared answer and drops waiting requests, so that the next test starts
        // with the real network and a count of zero.
        http::answerWith({});
        http::forget();
    }
    /// Runs frames until the response arrives, which must be on this thread.
    HttpResponse ask(const HttpRequest& request) {
        HttpResponse got;
        bool isDone = false;
        // The thread id is taken when the request is sent, and the callback compares it with the
        // thread it runs on.
        http::send(request, [&, asker = std::this_thread::get_id()](const HttpResponse& response) {
            EXPECT_EQ(std::this_thread::get_id(), asker);
            got = response;
            isDone = true;
        });
        EXPECT_EQ(http::underWay(), 1);
        // Waits a millisecond between frames, so a missing response fails the test after about
        // five seconds instead of hanging it.
        for (int i = 0; i < 5000 && !isDone; ++i) {
            director().step();
            usleep(1000);
        }
        EXPECT_TRUE(isDone);
        EXPECT_EQ(http::underWay(), 0);
        return got;
    }
};

TEST_F(Http, SendsLargeBodiesWithoutHeadersOfItsOwn) {
    Server server({reply("200 OK", std::string("a\0b\r\n", 5))});
    // Five mebibytes are 80 times the server's read buffer, so the body has to arrive in many
    // pieces. The zero byte near the start shows that the length does not come from a text
    // function.
    std::string body(5 << 20, 'x');
    body[1] = '\0';
    const HttpResponse response = ask({server.url + "/backup?signed=1", "PUT", body});
    EXPECT_TRUE(response.isOk());
    EXPECT_EQ(response.body, std::string("a\0b\r\n", 5));
    const std::string request = server.request(0);
    const size_t head = request.find("\r\n\r\n");
    EXPECT_EQ(request.substr(0, head), "PUT /backup?signed=1 HTTP/1.1\r\nHost: " + server.url.substr(7) +
                                           "\r\nContent-Length: " + std::to_string(body.size()));
    // Compared inside EXPECT_TRUE so that a failure does not print megabytes.
    EXPECT_TRUE(request.substr(head + 4) == body);
}

TEST_F(Http, AsksThisComputerWithoutAProxy) {
    Server server({reply("200 OK", "")});
    // A client that obeyed this variable would try port 1 and miss the server.
    setenv("http_proxy", "http://127.0.0.1:1", 1);
    const HttpResponse response = ask({server.url});
    unsetenv("http_proxy");
    EXPECT_EQ(response.status, 200);
}

TEST_F(Http, TakesNoAnswerThatIsTooLong) {
    // Without a content length the body ends when the connection closes, so the limit must be
    // checked against the bytes received.
    const std::string unannounced = "HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n12345";
    Server server({reply("200 OK", "1234"), reply("200 OK", "12345"), unannounced});
    // Four bytes exactly meet the limit and pass; five fail, whether announced or not.
    for (const int status : {200, -1, -1})
        EXPECT_EQ(ask({.url = server.url, .longestAnswer = 4}).status, status);

    Server generous({reply("200 OK", std::string(300'000, 'x'))});
    EXPECT_EQ(ask({.url = generous.url, .longestAnswer = 200'000}).status, -1)
        << "the limit also applies to a body that arrives in small pieces";
}

TEST_F(Http, LeavesARedirectToTheCallerWhoAsksForThat) {
    const std::string redirect = reply("302 Found", "", "Location: /new\r\n");
    // The first redirect is handed to the caller. The second is followed on the later request,
    // which then uses up the third reply.
    Server server({redirect, redirect, reply("200 OK", "moved")});
    const HttpResponse response = ask({.url = server.url + "/old", .followsRedirects = false});
    EXPECT_EQ(response.status, 302);
    EXPECT_EQ(response.redirect, server.url + "/new");
    EXPECT_EQ(ask({server.url + "/old"}).body, "moved");
}

TEST_F(Http, KeepsCookies) {
    // An error status is still an answer with a body, and its cookie must be kept too.
    Server server({reply("404 Not Found", "gone", "Set-Cookie: player=7\r\n"), reply("200 OK", "")});
    const HttpResponse first = ask({server.url});
    EXPECT_EQ(first.status, 404);
    EXPECT_EQ(first.body, "gone");
    EXPECT_EQ(ask({server.url}).status, 200);
    EXPECT_NE(server.request(1).find("Cookie: player=7"), std::string::npos);
}

TEST_F(Http, AnswersAlsoWhenNoneCame) {
    // In order: a body that stops after 4 of 100 bytes, a connection closed without a byte, and a
    // redirect that leaves HTTP for a local file. The last two addresses in the loop never reach
    // the server.
    Server server({"HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhalf", "",
                   "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\nContent-Length: 0\r\n\r\n"});
    for (const std::string& url :
         {server.url, server.url, server.url, std::string("file:///etc/hostname"), std::string("")}) {
        const HttpResponse response = ask({url});
        EXPECT_EQ(response.status, -1) << url;
        // The part that did arrive, "half", must not be passed on.
        EXPECT_EQ(response.body, "") << url;
    }
}

TEST_F(Http, NobodyWaitsForAnAnswerThatWasThrownAway) {
    http::answerWith([](const HttpRequest&) { return HttpResponse{200}; });
    http::get("https://host.invalid/", {});
    EXPECT_EQ(http::underWay(), 1);
    // No frame has run since the request, so its answer is still waiting when the director is
    // cleared.
    director().clear();
    EXPECT_EQ(http::underWay(), 0);
}

TEST_F(Http, TestsAnswerInALaterFrame) {
    http::answerWith([](const HttpRequest& request) { return HttpResponse{200, "for " + request.url}; });
    EXPECT_EQ(ask({"https://static.example/version.json"}).body, "for https://static.example/version.json");
    bool isCalled = false;
    http::get("https://static.example", [&](const HttpResponse&) { isCalled = true; });
    // Dropping the request before the next frame must also drop its callback.
    http::forget();
    director().step();
    EXPECT_FALSE(isCalled);
}

}  // namespace
}  // namespace dov
