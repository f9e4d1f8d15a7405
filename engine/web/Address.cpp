/*
 * Resolves links and compares origins with libcurl's URL parser. A link is set on top of its base
 * in the same handle, and after a failed step each part reads as empty, so the check for http or
 * https fails.
 */
#include "engine/web/Address.h"

#include <curl/curl.h>

#include <memory>

namespace dov::web {
namespace {

/// A URL, parsed by libcurl. libcurl also fetches it, so the check and the download use the same host.
class Address {
  public:
    explicit Address(const std::string& text) { follow(text); }

    void follow(const std::string& link) {
        isValid = isValid && curl_url_set(parts.get(), CURLUPART_URL, link.c_str(), 0) == CURLUE_OK;
    }
    std::string get(CURLUPart part, unsigned flags = 0) const {
        char* text = nullptr;
        if (!isValid || curl_url_get(parts.get(), part, &text, flags) != CURLUE_OK) return {};
        const std::unique_ptr<char, decltype(&curl_free)> owned(text, curl_free);
        return text;
    }
    bool isWeb() const { return get(CURLUPART_SCHEME) == "http" || get(CURLUPART_SCHEME) == "https"; }
    std::string origin() const {
        // Fills in the scheme's default port, so an https address with port 443 has the same
        // origin as one without a port.
        return get(CURLUPART_SCHEME) + "://" + get(CURLUPART_HOST) + ":" +
               get(CURLUPART_PORT, CURLU_DEFAULT_PORT);
    }

  private:
    std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> parts{curl_url(), curl_url_cleanup};
    bool isValid = true;
};

}  // namespace

std::string resolve(const std::string& base, const std::string& link) {
    Address address(base);
    if (!link.empty()) address.follow(link);
    return address.isWeb() ? address.get(CURLUPART_URL) : "";
}

bool isSameOrigin(const std::string& a, const std::string& b) {
    const Address first(a);
    // If b can't be parsed, its origin is "://:", which differs from that of any web address.
    return first.isWeb() && first.origin() == Address(b).origin();
}

}  // namespace dov::web
