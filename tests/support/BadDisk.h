#pragma once

namespace dov {

/// While this object exists, SQLite's system calls fail as on a full disk or without permission.
class BadDisk {
  public:
    enum Fault { full, forbidden };
    explicit BadDisk(Fault fault);
    ~BadDisk();
    BadDisk(const BadDisk&) = delete;
    BadDisk& operator=(const BadDisk&) = delete;
};

}  // namespace dov
