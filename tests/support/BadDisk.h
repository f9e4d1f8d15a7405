#pragma once

namespace dov {

/// As long as this lives, the system refuses the database's calls as a real disk would.
class BadDisk {
  public:
    enum Fault { full, forbidden };
    explicit BadDisk(Fault fault);
    ~BadDisk();
    BadDisk(const BadDisk&) = delete;
    BadDisk& operator=(const BadDisk&) = delete;
};

}  // namespace dov
