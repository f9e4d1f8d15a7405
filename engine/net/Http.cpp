/*
 * Sends HTTP requests with libcurl on one worker thread and delivers the responses on the main
 * thread. The function send numbers a request, keeps its callback in waiting and hands the rest to
 * the Network. The worker takes new requests, drives all transfers and posts each result to the
 * director, where answer finds the callback by its number. With a local server set, the request
 * skips the network but takes the same way back through the director.
 */
#include "engine/net/Http.h"

#include <curl/curl.h>

#include <algorithm>
#include <cstdlib>
#include <map>
#include <memory>
#include <mutex>
#include <string_view>
#include <thread>
#include <vector>

#include "engine/scene/Director.h"

namespace dov::http {
namespace {

// A large save may take long over a weak network, but a stalled transfer times out.
constexpr long connectSeconds = 15;
constexpr long standstillSeconds = 30;
// Limits the whole transfer, including the connection and redirects.
constexpr long longestSeconds = 600;

// Callbacks stay on the main thread; the network thread only gets the request and its number.
using Number = std::shared_ptr<const int>;
struct Waiting {
    Callback done;
    std::weak_ptr<const int> number;  // expires if the director discards the response
};
std::map<int, Waiting> waiting;
int lastNumber = 0;
std::function<HttpResponse(const HttpRequest&)> localServer;

void answer(const Number& number, const HttpResponse& response) {
    const auto found = waiting.find(*number);
    // After forget there is no entry, and a late response is dropped here.
    if (found == waiting.end()) return;
    const Callback done = std::move(found->second.done);
    // The entry goes before the call, because the callback may send or forget requests and so
    // change the map.
    waiting.erase(found);
    if (done) done(response);
}

// libcurl keeps pointers to this object and to the request's body and doesn't copy them, so it has
// to stay at one address until its handle is cleaned up.
struct Transfer {
    Number number;
    HttpRequest request;
    HttpResponse response;
    CURL* handle = nullptr;
    bool wasSecure = false;
};

size_t receive(char* bytes, size_t size, size_t count, void* target) {
    Transfer& transfer = *static_cast<Transfer*>(target);
    std::string& body = transfer.response.body;
    // A limit of 100 with 90 bytes here and 20 more coming makes 110 and aborts, while exactly 100
    // passes. The error makes the transfer fail, so the caller gets status -1.
    if (body.size() + size * count > transfer.request.longestAnswer) return CURL_WRITEFUNC_ERROR;
    body.append(bytes, size * count);
    return size * count;
}

/// Called before each request and redirect. Refuses to go from https back to http.
int refuseDowngrade(void* target, char*, char*, int, int) {
    Transfer& transfer = *static_cast<Transfer*>(target);
    const char* url = "";
    curl_easy_getinfo(transfer.handle, CURLINFO_EFFECTIVE_URL, &url);
    const bool isSecure = curl_strnequal(url, "https:", 6) != 0;
    // wasSecure starts as false, so the first request may use either scheme. A chain from http to
    // https may go on, but not back to http.
    if (transfer.wasSecure && !isSecure) return CURL_PREREQFUNC_ABORT;
    transfer.wasSecure = isSecure;
    return CURL_PREREQFUNC_OK;
}

/// The hosts that are reached without a proxy: this computer, and those in the environment variable no_proxy.
/// libcurl ignores that variable when it is given a list.
std::string hostsWithoutProxy() {
    std::string local = "127.0.0.1,localhost";
    const char* const lowerCase = std::getenv("no_proxy");
    const char* const own = lowerCase ? lowerCase : std::getenv("NO_PROXY");
    if (!own) return local;
    // libcurl takes "*" as all hosts only if it stands alone, so it must not be joined to the
    // list.
    return std::string_view(own) == "*" ? own : local + "," + own;
}

/// Runs all transfers in parallel on one thread.
class Network {
  public:
    Network() {
        director();  // must exist before the thread, which posts responses to it
        curl_global_init(CURL_GLOBAL_DEFAULT);
        // Removes the optional headers that libcurl adds by default.
        for (const char* header : {"Accept:", "Content-Type:", "Expect:"})
            noHeaders = curl_slist_append(noHeaders, header);
        multi = curl_multi_init();
        cookies = curl_share_init();
        // Needs no lock functions, because all handles that share the cookies run on the worker
        // thread.
        curl_share_setopt(cookies, CURLSHOPT_SHARE, CURL_LOCK_DATA_COOKIE);
        // Comes last, since the worker uses the handles and headers created above.
        worker = std::thread([this] { run(); });
    }

    ~Network() {
        {
            std::lock_guard lock(guard);
            ended = true;
        }
        curl_multi_wakeup(multi);
        // The worker still uses the multi handle and the cookies, and it cleans up the remaining
        // transfers before it ends. So everything below has to wait for it.
        worker.join();
        curl_multi_cleanup(multi);
        curl_share_cleanup(cookies);
        curl_slist_free_all(noHeaders);
        curl_global_cleanup();
    }

    void send(const Number& number, HttpRequest request) {
        auto transfer = std::make_unique<Transfer>();
        transfer->number = number;
        transfer->request = std::move(request);
        {
            std::lock_guard lock(guard);
            arrived.push_back(std::move(transfer));
        }
        // The worker may be asleep in curl_multi_poll for up to a minute.
        curl_multi_wakeup(multi);
    }

  private:
    // Each round takes new requests, moves all transfers forward and hands over the finished ones.
    // A wakeup that comes before the poll is not lost: the next poll returns at once.
    void run() {
        while (takeArrived()) {
            int running = 0;
            curl_multi_perform(multi, &running);
            finishDone();
            curl_multi_poll(multi, nullptr, 0, 60'000, nullptr);  // a new request ends the wait
        }
        // Transfers still running on exit end without a response. Their handles must leave the
        // multi handle before it is cleaned up.
        for (const auto& [handle, transfer] : active) {
            curl_multi_remove_handle(multi, handle);
            curl_easy_cleanup(handle);
        }
    }

    /// Returns false on exit.
    bool takeArrived() {
        std::vector<std::unique_ptr<Transfer>> taken;
        {
            std::lock_guard lock(guard);
            if (ended) return false;
            // Swapping keeps the lock short, so the main thread doesn't wait while transfers are
            // set up.
            taken.swap(arrived);
        }
        for (auto& transfer : taken) begin(std::move(transfer));
        return true;
    }

    void begin(std::unique_ptr<Transfer> transfer) {
        CURL* const handle = transfer->handle = curl_easy_init();
        // Refers to the request inside the transfer, which stays in place when the pointer moves
        // into active.
        const HttpRequest& request = transfer->request;
        curl_easy_setopt(handle, CURLOPT_URL, request.url.c_str());
        curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(handle, CURLOPT_NOPROXY, noProxy.c_str());
        curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, request.followsRedirects ? 1L : 0L);
        curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 5L);
        if (request.method != "GET") {
            // The explicit size lets a body contain zero bytes; otherwise libcurl would measure it
            // with strlen.
            curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE_LARGE,
                             static_cast<curl_off_t>(request.body.size()));
            curl_easy_setopt(handle, CURLOPT_POSTFIELDS, request.body.data());
            // The body alone would make this a POST; this replaces the method's name, as for PUT.
            curl_easy_setopt(handle, CURLOPT_CUSTOMREQUEST, request.method.c_str());
        }
        curl_easy_setopt(handle, CURLOPT_HTTPHEADER, noHeaders);
        curl_easy_setopt(handle, CURLOPT_SHARE, cookies);
        curl_easy_setopt(handle, CURLOPT_COOKIEFILE, "");  // enables cookies
        curl_easy_setopt(handle, CURLOPT_CONNECTTIMEOUT, connectSeconds);
        // Together with the next option, this ends a transfer that stays below 1 byte per second
        // for standstillSeconds.
        curl_easy_setopt(handle, CURLOPT_LOW_SPEED_LIMIT, 1L);
        curl_easy_setopt(handle, CURLOPT_LOW_SPEED_TIME, standstillSeconds);
        curl_easy_setopt(handle, CURLOPT_TIMEOUT, longestSeconds);
        // Keeps libcurl from using signals for timeouts, which don't suit a program with several
        // threads.
        curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
        curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, receive);
        curl_easy_setopt(handle, CURLOPT_WRITEDATA, transfer.get());
        curl_easy_setopt(handle, CURLOPT_PREREQFUNCTION, refuseDowngrade);
        curl_easy_setopt(handle, CURLOPT_PREREQDATA, transfer.get());
        curl_multi_add_handle(multi, handle);
        active[handle] = std::move(transfer);
    }

    void finishDone() {
        int left = 0;
        while (const CURLMsg* message = curl_multi_info_read(multi, &left)) {
            if (message->msg != CURLMSG_DONE) continue;
            // The message is invalid once its handle is removed, so the handle and the result are
            // copied first.
            CURL* handle = message->easy_handle;
            const CURLcode result = message->data.result;
            const auto transfer = std::move(active[handle]);
            active.erase(handle);
            HttpResponse response;
            // A partial body counts as no response.
            if (result == CURLE_OK) {
                long status = 0;
                curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
                const char* redirect = nullptr;
                curl_easy_getinfo(handle, CURLINFO_REDIRECT_URL, &redirect);
                // The redirect text belongs to the handle, so it is copied before the cleanup. It
                // is null if there was no redirect or it was followed.
                response = {static_cast<int>(status), std::move(transfer->response.body),
                            redirect ? redirect : ""};
            }
            curl_multi_remove_handle(multi, handle);
            curl_easy_cleanup(handle);
            // The task takes over the number. If the director drops the task, the number expires
            // and underWay no longer counts the request.
            director().post([number = std::move(transfer->number), response = std::move(response)] {
                answer(number, response);
            });
        }
    }

    const std::string noProxy = hostsWithoutProxy();
    CURLM* multi = nullptr;
    CURLSH* cookies = nullptr;
    curl_slist* noHeaders = nullptr;
    std::map<CURL*, std::unique_ptr<Transfer>> active;  // used only by the worker thread
    // Guards arrived and ended, the members that both threads change or read while the worker
    // runs.
    std::mutex guard;
    std::vector<std::unique_ptr<Transfer>> arrived;
    bool ended = false;
    std::thread worker;
};

}  // namespace

void send(HttpRequest request, Callback done) {
    const Number number = std::make_shared<const int>(++lastNumber);
    waiting[*number] = {std::move(done), number};
    if (localServer) {
        // Copies the server, so a later answerWith doesn't affect requests already sent.
        director().post([number, server = localServer, request = std::move(request)] {
            const HttpResponse response = server(request);
            // Applies the same limit as the network: a body that is too long becomes status -1.
            answer(number, response.body.size() <= request.longestAnswer ? response : HttpResponse{});
        });
        return;
    }
    // Created at the first request that needs it, so runs with only a local server start no
    // thread.
    static Network network;
    network.send(number, std::move(request));
}

void answerWith(std::function<HttpResponse(const HttpRequest&)> server) { localServer = std::move(server); }

// Running transfers go on, but their answers find no entry. Numbers are not reused, so a late
// response can't reach a newer request.
void forget() { waiting.clear(); }

int underWay() {
    return static_cast<int>(
        std::ranges::count_if(waiting, [](const auto& entry) { return !entry.second.number.expired(); }));
}

}  // namespace dov::http
