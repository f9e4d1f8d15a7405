/*
 * Demangles a type's runtime name and keeps what follows its last colon.
 */
#pragma once

#include <cxxabi.h>

#include <cstdlib>
#include <memory>
#include <string>
#include <typeinfo>

namespace dov {

/// A class's name without its namespace.
inline std::string className(const std::type_info& type) {
    const std::unique_ptr<char, decltype(&std::free)> name(
        abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), &std::free);
    const std::string full = name ? name.get() : "";
    // Without a colon, rfind returns npos, and npos + 1 wraps to 0, so the whole name stays.
    return full.substr(full.rfind(':') + 1);
}

}  // namespace dov
