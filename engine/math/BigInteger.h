#pragma once

#include <compare>
#include <cstddef>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

/// A whole number without a limit: what the player's gold grows to.
class BigInteger {
public:
    BigInteger(int64_t value = 0);
    BigInteger(int value)
        : BigInteger(int64_t(value)) {}
    /// Cut toward zero; what is no number is 0.
    explicit BigInteger(double value);
    BigInteger(const BigInteger& other);
    BigInteger(BigInteger&& other) noexcept;
    BigInteger& operator=(const BigInteger& other);
    BigInteger& operator=(BigInteger&& other) noexcept;
    ~BigInteger();

    /// Decimal digits, perhaps with a sign. None, or an Error, when the text is anything else.
    static std::optional<BigInteger> parse(std::string_view text);
    static BigInteger fromText(std::string_view text);
    std::string toText() const;

    double toDouble() const; ///< infinite when too large
    float toFloat() const { return float(toDouble()); }
    int toInt() const; ///< the nearest that an int can hold

    BigInteger& operator+=(const BigInteger& other);
    BigInteger& operator-=(const BigInteger& other);
    BigInteger& operator*=(const BigInteger& other);
    BigInteger& operator/=(const BigInteger& other); ///< cut toward zero; throws an Error for 0
    BigInteger& operator%=(const BigInteger& other);
    friend BigInteger operator+(BigInteger a, const BigInteger& b) { return a += b; }
    friend BigInteger operator-(BigInteger a, const BigInteger& b) { return a -= b; }
    friend BigInteger operator*(BigInteger a, const BigInteger& b) { return a *= b; }
    friend BigInteger operator/(BigInteger a, const BigInteger& b) { return a /= b; }
    friend BigInteger operator%(BigInteger a, const BigInteger& b) { return a %= b; }
    BigInteger operator-() const { return BigInteger(0) - *this; }
    BigInteger power(unsigned exponent) const;

    std::strong_ordering operator<=>(const BigInteger& other) const;
    bool operator==(const BigInteger& other) const { return (*this <=> other) == 0; }

private:
    /// Holds the library's number, whose header would cost every user of this one a second to compile.
    alignas(16) std::byte storage_[32];
};

} // namespace engine
