#include "tests/support/TemporaryFolder.h"

#include <stdlib.h>
#include <unistd.h>

#include <filesystem>
#include <stdexcept>

#include "engine/io/Files.h"

namespace dov {
namespace {

std::string make() {
    // The folder is in memory if possible, because otherwise every commit waits for the disk.
    const std::filesystem::path memory = "/dev/shm";
    const bool hasMemory = access(memory.c_str(), W_OK) == 0;
    // The name is not ASCII, like the home folders of many players.
    std::string path =
        ((hasMemory ? memory : std::filesystem::temp_directory_path()) / "dovrelin-tést-XXXXXX").string();
    if (!mkdtemp(path.data())) throw std::runtime_error("No temporary folder can be made: " + path);
    return path + "/";
}

}  // namespace

TemporaryFolder::TemporaryFolder() : path(make()), before(files::writableFolder()) {
    files::setWritableFolder(path);
}

TemporaryFolder::~TemporaryFolder() {
    files::setWritableFolder(before);
    std::error_code ignored;
    std::filesystem::remove_all(path, ignored);
}

}  // namespace dov
