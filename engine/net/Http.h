#pragma once

#include <functional>
#include <string>

namespace dov {

struct HttpRequest {
    std::string url;
    std::string method = "GET";  // or PUT, POST
    std::string body = {};
    /// In bytes. A longer response is aborted and counts as no response.
    size_t longestAnswer = 1 << 20;
    /// If false, a redirect is returned as the response, and the caller decides whether to follow it.
    bool followsRedirects = true;
};

struct HttpResponse {
    int status = -1;  // -1: no response
    std::string body = {};
    std::string redirect = {};  // the full URL of a redirect that was not followed
    bool isOk() const { return status >= 200 && status < 300; }
};

namespace http {
using Callback = std::function<void(const HttpResponse&)>;

/// Sends a request over http or https. The callback runs on the main thread in a later frame, even if there
/// was no response; it should capture only a `weak` handle to its owner. A redirect from https to http fails.
/// Apart from cookies, no optional headers are added, because some URLs are signed together with their
/// headers.
void send(HttpRequest request, Callback done);
inline void get(const std::string& url, Callback done) { send({url, "GET", {}}, std::move(done)); }

/// For tests and scripts: `server` responds to all requests. An empty function restores the network.
void answerWith(std::function<HttpResponse(const HttpRequest&)> server);
/// The number of pending requests. In scripts and tests, game time waits for them.
int underWay();
/// Drops all pending requests without a callback, as between two tests.
void forget();
}  // namespace http

}  // namespace dov
