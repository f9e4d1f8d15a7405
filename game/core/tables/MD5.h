#pragma once

#include <memory>
#include <string>

struct evp_md_ctx_st;

namespace dov {

/// The MD5 digest. Scrambled files are stored under the digest of their name, and the digest of a backup's
/// password is sent instead of the password.
class MD5 {
  public:
    MD5();
    explicit MD5(const std::string& text);
    ~MD5();

    void update(const std::string& bytes);
    void finalize();
    /// 32 lower-case hexadecimal characters; empty before `finalize`.
    std::string hexdigest() const { return digest; }

  private:
    std::unique_ptr<evp_md_ctx_st, void (*)(evp_md_ctx_st*)> context;  // null after `finalize`
    std::string digest;
};

inline std::string md5(const std::string& text) { return MD5(text).hexdigest(); }

}  // namespace dov
