#pragma once

namespace dov {

/// While this object exists, SQLite can't write to files (`full`) or can't open them (`forbidden`).
class BadDisk {
  public:
    enum Fault { full, forbidden };
    explicit BadDisk(Fault fault);
    ~BadDisk();
    BadDisk(const BadDisk&) = delete;
    BadDisk& operator=(const BadDisk&) = delete;
};

}  // namespace dov
