/*
 * Does whole-number arithmetic of any size with a Boost cpp_int that lives inside the raw bytes of
 * a BigInteger. Each constructor places a number there, the destructor ends it, and the functions
 * between reach it through numberIn(), so they can count on a living number. Text comes in through
 * parse(), which checks it before the library reads it.
 */
#include "engine/math/BigInteger.h"

#include "engine/fields/Error.h"

#include <boost/multiprecision/cpp_int.hpp>
#include <cmath>
#include <limits>

namespace engine {

using boost::multiprecision::cpp_int;

// std::launder is needed because the array was declared as bytes and the number placed in it
// later. Valid only once a constructor has done so.
static cpp_int& numberIn(std::byte* storage) { return *std::launder(reinterpret_cast<cpp_int*>(storage)); }
static const cpp_int& numberIn(const std::byte* storage) {
    return *std::launder(reinterpret_cast<const cpp_int*>(storage));
}

BigInteger::BigInteger(int64_t value) {
    // Stops the build when the library's number outgrows the 32 bytes or their alignment.
    static_assert(sizeof(cpp_int) <= sizeof storage_ && alignof(cpp_int) <= 16);
    new (storage_) cpp_int(value);
}
// The other constructor first puts a 0 in place, which stays for infinity and NaN. -2.7 becomes
// -2.
BigInteger::BigInteger(double value)
    : BigInteger(0) {
    if (std::isfinite(value)) numberIn(storage_) = cpp_int(std::trunc(value));
}
BigInteger::BigInteger(const BigInteger& other) { new (storage_) cpp_int(numberIn(other.storage_)); }
BigInteger::BigInteger(BigInteger&& other) noexcept { new (storage_) cpp_int(std::move(numberIn(other.storage_))); }
// Assigns instead of placing a new number, since one already lives here and may own memory.
BigInteger& BigInteger::operator=(const BigInteger& other) {
    numberIn(storage_) = numberIn(other.storage_);
    return *this;
}
BigInteger& BigInteger::operator=(BigInteger&& other) noexcept {
    numberIn(storage_) = std::move(numberIn(other.storage_));
    return *this;
}
// cpp_int is an alias for a form of the template number, hence the destructor's name. Without the
// call the memory of long numbers would leak.
BigInteger::~BigInteger() { numberIn(storage_).~number(); }

std::optional<BigInteger> BigInteger::parse(std::string_view text) {
    bool negative = text.starts_with('-');
    // Takes off one sign only, so "+-5" fails the digit check below and "-" alone fails as empty.
    if (negative || text.starts_with('+')) text.remove_prefix(1);
    constexpr size_t longest = 100'000; // of what comes from outside, since reading takes the square of the time
    if (text.empty() || text.size() > longest || text.find_first_not_of("0123456789") != std::string_view::npos)
        return std::nullopt;
    // Always leaves one digit: "007" becomes "7", and "000", where nothing else is found, becomes
    // "0".
    text.remove_prefix(std::min(text.find_first_not_of('0'), text.size() - 1)); // the library reads 0… as octal
    BigInteger value;
    numberIn(value.storage_) = cpp_int(std::string(text));
    return negative ? -value : value;
}

BigInteger BigInteger::fromText(std::string_view text) {
    if (auto value = parse(text)) return *value;
    throw Error("'" + std::string(text) + "' is no whole number");
}

std::string BigInteger::toText() const { return numberIn(storage_).str(); }
double BigInteger::toDouble() const { return numberIn(storage_).convert_to<double>(); }

// Compares before converting, so for an int 3000000000 gives 2147483647.
template <class T> static T nearest(const cpp_int& number) {
    if (number > std::numeric_limits<T>::max()) return std::numeric_limits<T>::max();
    if (number < std::numeric_limits<T>::min()) return std::numeric_limits<T>::min();
    return number.convert_to<T>();
}
int BigInteger::toInt() const { return nearest<int>(numberIn(storage_)); }

BigInteger& BigInteger::operator+=(const BigInteger& other) {
    numberIn(storage_) += numberIn(other.storage_);
    return *this;
}
BigInteger& BigInteger::operator-=(const BigInteger& other) {
    numberIn(storage_) -= numberIn(other.storage_);
    return *this;
}
BigInteger& BigInteger::operator*=(const BigInteger& other) {
    numberIn(storage_) *= numberIn(other.storage_);
    return *this;
}
BigInteger& BigInteger::operator/=(const BigInteger& other) {
    // Checked here so that callers meet an Error and not the library's own exception.
    if (other == 0) throw Error("a number was divided by 0");
    numberIn(storage_) /= numberIn(other.storage_);
    return *this;
}
BigInteger& BigInteger::operator%=(const BigInteger& other) {
    // The remainder has the sign of the dividend: -7 % 2 is -1, to match -7 / 2 being -3.
    if (other == 0) throw Error("a number was divided by 0");
    numberIn(storage_) %= numberIn(other.storage_);
    return *this;
}

// An exponent of 0 gives 1. The length grows with the exponent: 10 to the power 1000 has 1001
// digits.
BigInteger BigInteger::power(unsigned exponent) const {
    BigInteger result;
    numberIn(result.storage_) = boost::multiprecision::pow(numberIn(storage_), exponent);
    return result;
}

// Only the sign of what compare() returns counts. Equality in the header rests on this too.
std::strong_ordering BigInteger::operator<=>(const BigInteger& other) const {
    return numberIn(storage_).compare(numberIn(other.storage_)) <=> 0;
}

} // namespace engine
