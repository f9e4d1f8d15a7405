#include <cstdint>

#include "engine/net/SocketProtocol.h"

/// Reads any bytes as messages of a socket server.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    const std::string text(reinterpret_cast<const char*>(data), size);
    dov::socketProtocol::readHandshake(text);
    dov::socketProtocol::readFrame(text);
    return 0;
}
