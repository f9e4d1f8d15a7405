/*
 * Runs one libwebsockets connection on a thread of its own. The main thread only queues text or
 * sets the closing flag under a mutex and then interrupts the service loop; the worker thread
 * reacts by asking for writeable callbacks, each of which sends at most one message. News travels
 * back as tasks posted to the director, which reach the socket through a weak reference.
 * Destroying the worker lets the queue drain for a limited time and joins the thread.
 */
#include "engine/net/WebSocket.h"

#include <libwebsockets.h>

#include <deque>
#include <mutex>
#include <thread>

#include "engine/scene/Director.h"

namespace dov {

/// The socket's thread, and the state that it shares with the main thread.
class WebSocket::Worker {
  public:
    Worker(weak<WebSocket> socket, std::string url, int silence)
        : owner(std::move(socket)), address(std::move(url)), silenceSeconds(silence) {
        // Started in the body, when all members are initialized, because `run` uses them at once.
        thread = std::thread([this] { run(); });
    }

    /// Waits up to a second until the queued messages are sent.
    ~Worker() {
        {
            const std::lock_guard lock(guard);
            isClosing = true;
            // Without a context the loop has either ended or not begun. In the second case `run`
            // calls `wake` after publishing the context, and the flag is seen there.
            if (context) lws_cancel_service(context);
        }
        // The lock must be free by now: the worker thread takes it in `wake`, `write`, `tell` and
        // `setContext` before it can end.
        thread.join();
    }

    // May be called before the connection is open. The text then stays queued until `dispatch`
    // sets `open` and `wake` asks for a writeable callback.
    void send(std::string text) {
        const std::lock_guard lock(guard);
        outgoing.push_back(std::move(text));
        if (context) lws_cancel_service(context);
    }

  private:
    static constexpr int goOn = 0;
    // A nonzero result from the callback makes libwebsockets close the connection.
    static constexpr int hangUp = -1;

    void run() {
        lws_set_log_level(0, nullptr);
        const lws_protocols protocols[] = {{"text", dispatch, 0, 0, 0, nullptr, 0}, {}};
        lws_context_creation_info settings{};
        settings.port = CONTEXT_PORT_NO_LISTEN;
        settings.protocols = protocols;
        if (address.starts_with("wss")) settings.options = LWS_SERVER_OPTION_DO_SSL_GLOBAL_INIT;
        settings.gid = settings.uid = -1;
        settings.user = this;
        // Otherwise libwebsockets uses the environment's proxy, which can't reach a server on this computer.
        const bool isLocal = address.find("://127.0.0.1") != std::string::npos ||
                             address.find("://localhost") != std::string::npos;
        if (isLocal) settings.http_proxy_address = "";
        if (lws_context* const made = lws_create_context(&settings)) {
            setContext(made);
            connect(made);
            wake();  // handles a close that was requested before the context existed
            while (!isOver && lws_service(made, 0) >= 0) continue;
            // Cleared under the lock before the context is destroyed, so that `send` and the
            // destructor can't interrupt one that is gone.
            setContext(nullptr);
            lws_context_destroy(made);
        }
        tell([](Handlers& handlers) { handlers.ended(); });
    }

    void setContext(lws_context* now) {
        const std::lock_guard lock(guard);
        context = now;
    }

    // `target` points into the local strings `pieces` and `path`, so both must live until the
    // connect call. The parser returns the path without its leading slash, which is added again
    // here.
    void connect(lws_context* within) {
        std::string pieces = address;  // modified by the parser
        const char* scheme = nullptr;
        const char* rest = nullptr;
        lws_client_connect_info target{};
        isOver = lws_parse_uri(pieces.data(), &scheme, &target.address, &target.port, &rest) != 0;
        if (isOver) return;
        const std::string path = std::string("/") + rest;
        target.context = within;
        target.path = path.c_str();
        target.host = target.address;
        target.ssl_connection = std::string_view(scheme) == "wss" ? LCCSCF_USE_SSL : 0;
        // Null means that the attempt has failed. Failures that show up later arrive in `dispatch`
        // as a connection error.
        if (!lws_client_connect_via_info(&target)) isOver = true;
    }

    // Called by libwebsockets on the worker thread. The worker is found through the context's user
    // pointer, since a plain C callback can't carry `this`.
    static int dispatch(lws* socket, lws_callback_reasons reason, void*, void* bytes, size_t length) {
        auto& self = *static_cast<Worker*>(lws_context_user(lws_get_context(socket)));
        switch (reason) {
            case LWS_CALLBACK_CLIENT_ESTABLISHED:
                // Once `open` is set, the case falls through to `wake`, which starts sending what
                // was queued while connecting.
                self.open = socket;
                self.restartSilence();
                [[fallthrough]];
            case LWS_CALLBACK_EVENT_WAIT_CANCELLED:
                self.wake();
                return goOn;
            case LWS_CALLBACK_CLIENT_RECEIVE:
                return self.receive({static_cast<const char*>(bytes), length});
            case LWS_CALLBACK_CLIENT_WRITEABLE:
                return self.write();
            // The one timer serves both the silence limit and the last second of closing; either
            // way the connection is over.
            case LWS_CALLBACK_TIMER:
            case LWS_CALLBACK_CLIENT_CONNECTION_ERROR:
            case LWS_CALLBACK_CLIENT_CLOSED:
                self.open = nullptr;
                self.isOver = true;
                lws_cancel_service(lws_get_context(socket));  // ends the wait in `run`
                return hangUp;
            default:
                return goOn;
        }
    }

    // Setting the timer again replaces its old deadline. With a limit of 60, a message at second
    // 50 moves the end to second 110.
    void restartSilence() const {
        if (silenceSeconds > 0 && !isInLastSecond)
            lws_set_timer_usecs(open, silenceSeconds * LWS_USEC_PER_SEC);
    }

    void wake() {
        const std::lock_guard lock(guard);
        if (open) {
            // The main thread waits for this thread, but only for one second. Messages from the server must
            // not extend it.
            if (isClosing && !std::exchange(isInLastSecond, true))
                lws_set_timer_usecs(open, LWS_USEC_PER_SEC);
            lws_callback_on_writable(open);
        } else if (isClosing) {
            // With no connection nothing can be sent, so closing doesn't wait and the queued
            // messages are dropped.
            isOver = true;
        }
    }

    int receive(std::string_view part) {
        // The limit applies to the whole message, not to one part: 60 KiB collected and 5 KiB more
        // exceed 64 KiB and end the connection.
        if (!open || incoming.size() + part.size() > longestMessage) return hangUp;
        restartSilence();
        incoming += part;
        // A frame can arrive in several parts and a message in several frames, so the text is
        // complete only at the last byte of the final frame.
        if (lws_is_final_fragment(open) && lws_remaining_packet_payload(open) == 0)
            tell([text = std::exchange(incoming, {})](Handlers& handlers) { handlers.received(text); });
        return goOn;
    }

    int write() {
        const std::lock_guard lock(guard);
        if (!open) return hangUp;
        // A closing connection hangs up only when the queue is empty, so text queued earlier still
        // goes out.
        if (outgoing.empty()) return isClosing ? hangUp : goOn;
        // libwebsockets writes the frame's header into the space before the text.
        std::string buffer = std::string(LWS_PRE, '\0') + outgoing.front();
        outgoing.pop_front();
        auto* const text = reinterpret_cast<unsigned char*>(buffer.data()) + LWS_PRE;
        if (lws_write(open, text, buffer.size() - LWS_PRE, LWS_WRITE_TEXT) < 0) return hangUp;
        // Asks for the next turn, because one callback writes one message. If the queue is empty
        // by then, that turn does nothing or, when closing, hangs up.
        lws_callback_on_writable(open);
        return goOn;
    }

    // `post` takes the director's lock inside this one. The director runs tasks without holding
    // its lock, so a handler may call `send` without a deadlock. `held` keeps the socket alive
    // while the handler runs, even if the handler releases it.
    void tell(std::function<void(Handlers&)> news) {
        const std::lock_guard lock(guard);
        if (isClosing) return;
        director().post([socket = owner, news = std::move(news)] {
            if (const ref<WebSocket> held = socket.get()) news(held->handlers);
        });
    }

    const weak<WebSocket> owner;
    const std::string address;
    const int silenceSeconds;

    // Used by the worker thread only
    lws* open = nullptr;
    std::string incoming;
    bool isInLastSecond = false;
    bool isOver = false;

    // Shared with the main thread
    std::mutex guard;
    lws_context* context = nullptr;
    std::deque<std::string> outgoing;
    bool isClosing = false;

    std::thread thread;
};

// Constructor and destructor are defined here because `unique_ptr` needs the complete `Worker` to
// delete it.
WebSocket::WebSocket() = default;

WebSocket::~WebSocket() = default;

bool WebSocket::init(const std::string& address, int silenceSeconds, Handlers given) {
    if (!address.starts_with("ws://") && !address.starts_with("wss://")) return false;
    handlers = std::move(given);
    worker = std::make_unique<Worker>(this, address, silenceSeconds);
    return true;
}

// Requires a successful `init`, which creates the worker.
void WebSocket::send(std::string text) { worker->send(std::move(text)); }

}  // namespace dov
