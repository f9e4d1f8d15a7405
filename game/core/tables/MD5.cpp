/*
 * Computes a digest with OpenSSL, either piece by piece through update or at once from a text;
 * finalize writes it as hexadecimal text and ends the calculation.
 */
#include "game/core/tables/MD5.h"

#include <openssl/evp.h>

namespace dov {

MD5::MD5() : context(EVP_MD_CTX_new(), EVP_MD_CTX_free) {
    EVP_DigestInit_ex(context.get(), EVP_md5(), nullptr);
}

MD5::MD5(const std::string& text) : MD5() {
    update(text);
    finalize();
}

MD5::~MD5() = default;

void MD5::update(const std::string& bytes) {
    if (context) EVP_DigestUpdate(context.get(), bytes.data(), bytes.size());
}

void MD5::finalize() {
    // The context is released below, so a second call returns here instead of appending the digits
    // again.
    if (!context) return;
    unsigned char bytes[EVP_MAX_MD_SIZE];
    unsigned count = 0;
    EVP_DigestFinal_ex(context.get(), bytes, &count);
    context = nullptr;
    for (unsigned i = 0; i < count; ++i) {
        // The upper half of the byte comes first: 0x3a gives "3a".
        digest += "0123456789abcdef"[bytes[i] >> 4];
        digest += "0123456789abcdef"[bytes[i] & 15];
    }
}

}  // namespace dov
