#pragma once

#include <cstdint>
#include <string>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

struct sqlite3_stmt;

namespace dov {

/// Prepared statements with the same SQL that are not in use.
using IdleStatements = std::vector<sqlite3_stmt*>;
struct PreparedStatement {
    sqlite3_stmt* handle;
    IdleStatements* home;
};

/// One prepared statement of the save: bind its parameters, step through its rows. Its destructor puts it
/// back into the connection's cache, ready for the next use.
class ShakeQL_stmt {
  public:
    ShakeQL_stmt(ShakeQL_stmt&& other) noexcept : statement(std::exchange(other.statement, {})) {}
    ShakeQL_stmt& operator=(ShakeQL_stmt&&) = delete;
    ~ShakeQL_stmt();

    /// Binds a value to a parameter. The parameters' indexes start at 1.
    void bind(int64_t value, int index);
    void bind(const std::string& value, int index);
    template <class... Values>
    void bindAll(const Values&... values) {
        int index = 0;
        (bind(values, ++index), ...);
    }

    /// Returns 100 when a row is ready and 101 at the end; throws at anything else.
    int step();

    /// A column of the current row: int, int64_t or std::string.
    template <class T>
    T data_element(int column) const {
        if constexpr (std::is_same_v<T, std::string>) {
            return text(column);
        } else {
            return whole<T>(column);
        }
    }
    template <class... T>
    std::tuple<T...> data_row() const {
        return columns<T...>(std::index_sequence_for<T...>());
    }
    /// All rows that are left, as tuples; rows of one column are plain values.
    template <class... T>
    auto data() {
        if constexpr (sizeof...(T) == 1) {
            std::vector<std::tuple_element_t<0, std::tuple<T...>>> rows;
            while (step() == rowIsReady) rows.push_back(data_element<T...>(0));
            return rows;
        } else {
            std::vector<std::tuple<T...>> rows;
            while (step() == rowIsReady) rows.push_back(data_row<T...>());
            return rows;
        }
    }

    static constexpr int rowIsReady = 100;

  private:
    friend class ShakeQL;
    explicit ShakeQL_stmt(PreparedStatement prepared) : statement(prepared) {}

    template <class... T, size_t... index>
    std::tuple<T...> columns(std::index_sequence<index...>) const {
        return {data_element<T>(static_cast<int>(index))...};
    }
    template <class T>
    T whole(int column) const;
    std::string text(int column) const;

    PreparedStatement statement;
};

}  // namespace dov
