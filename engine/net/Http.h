#pragma once

#include <functional>
#include <string>

namespace dov {

struct HttpRequest {
    std::string url;
    std::string method = "GET";  // or PUT, POST
    std::string body = {};
    /// Bytes. The transfer of a longer answer is broken off, as if none had come.
    size_t longestAnswer = 1 << 20;
    /// If not, a redirect is the answer, and the caller decides whether to go there.
    bool followsRedirects = true;
};

struct HttpResponse {
    int status = -1;  // -1: no answer came
    std::string body = {};
    std::string redirect = {};  // the full address that a redirect names, if it was not followed
    bool isOk() const { return status >= 200 && status < 300; }
};

namespace http {
using Callback = std::function<void(const HttpResponse&)>;

/// Sends a request. The callback runs on the main thread in a later frame, also when no response came. The
/// callback keeps nothing alive but what it holds itself: capture a `weak` handle to whoever asked. Only http
/// and https, and no redirect from https to http. No header is added that the caller didn't ask for, because
/// some addresses are signed with their headers.
void send(HttpRequest request, Callback done);
inline void get(const std::string& url, Callback done) { send({url, "GET", {}}, std::move(done)); }

/// Tests and scripts answer requests themselves. An empty function returns to the network.
void answerWith(std::function<HttpResponse(const HttpRequest&)> server);
/// Requests that wait for their answer; scripted time stands still for them.
int underWay();
/// Drops what is under way, unanswered, as between two tests.
void forget();
}  // namespace http

}  // namespace dov
