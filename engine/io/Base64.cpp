/*
 * Converts bytes to Base64 text and back with OpenSSL, sizing each result beforehand.
 */
#include "engine/io/Base64.h"

#include <openssl/evp.h>

namespace dov::base64 {
namespace {

unsigned char* bytesOf(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }
const unsigned char* bytesOf(const std::string& text) {
    return reinterpret_cast<const unsigned char*>(text.data());
}

}  // namespace

std::string encode(const std::string& bytes) {
    // Each started group of three bytes takes four characters: 4 bytes give (4 + 2) / 3 * 4 = 8.
    std::string text((bytes.size() + 2) / 3 * 4, '\0');
    EVP_EncodeBlock(bytesOf(text), bytesOf(bytes), static_cast<int>(bytes.size()));
    return text;
}

std::optional<std::string> decode(const std::string& text) {
    const size_t padding = text.ends_with("==") ? 2 : text.ends_with('=') ? 1 : 0;
    // EVP_DecodeBlock would accept blanks around the text and padding in the middle.
    if (text.find_first_of("= \t\r\n") < text.size() - padding) return std::nullopt;
    std::string bytes(text.size() / 4 * 3, '\0');
    const int count = EVP_DecodeBlock(bytesOf(bytes), bytesOf(text), static_cast<int>(text.size()));
    // The count is -1 for invalid text, and otherwise includes the padding as zero bytes.
    if (count != static_cast<int>(bytes.size())) return std::nullopt;
    // "TQ==" decodes to three bytes; cutting two leaves "M".
    return bytes.substr(0, bytes.size() - padding);
}

}  // namespace dov::base64
