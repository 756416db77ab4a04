/*
 * Checks the tables against rules written as text, and text tables for rows of uneven length. In a
 * rules file a line without indent names a table, and each indented line below it is a rule:
 * columns, a verb, its words, then perhaps `or none`, `per` and `if`. Checker first gathers the
 * kinds from all files, then goes line by line: checkRule splits the rule into columns_, words_,
 * orNone_ and groups_ and calls the verb's method, which reads these and reports with fault. An
 * Error that leaves a rule is reported at its line in the rules file.
 */
#include "tools/tables/TableRules.h"

#include "engine/fields/Text.h"
#include "engine/time/Date.h"
#include "game/framework/localization/TextTable.h"

#include <algorithm>
#include <cmath>
#include <fmt/format.h>
#include <functional>

namespace {

using Word = std::string_view;
using Words = std::vector<Word>;
using Group = std::vector<size_t>; ///< row numbers
using Keys = std::set<std::string>;

Words splitWords(Word text) {
    Words words = split(text, ' ');
    std::erase(words, "");
    return words;
}

/// Takes away the word and all behind it, and gives what was behind it.
Words cutFrom(Words& words, Word word) {
    auto at = std::ranges::find(words, word);
    if (at == words.end()) return {};
    Words rest(at + 1, words.end());
    words.erase(at, words.end());
    return rest;
}

/// Of joined values the last one names something.
bool isNone(const std::string& value) {
    // Without a slash rfind gives npos, and npos + 1 is 0, so the whole value is looked at. `3/0`
    // and `-1` name nothing, `0/7` does.
    std::string last = value.substr(value.rfind('/') + 1);
    return last.empty() || last == "0" || last.starts_with('-');
}
double toNumber(const std::string& value) { return value.empty() ? 0 : parseReal(value); }

std::string joined(const TableRows& table, size_t row, const Words& columns) {
    std::string all;
    for (Word column : columns) all += (all.empty() ? "" : "/") + table.value(row, column);
    return all;
}

/// Whether the row is as conditions like `grade=Vip` and `type!=Token` say.
bool meets(const TableRows& table, size_t row, const Words& conditions) {
    return std::ranges::all_of(conditions, [&](Word condition) {
        // `type!=Token` is split into `type!` and `Token`; the `!` is then taken off and turns the
        // comparison round.
        Words sides = split(condition, '=');
        if (sides.size() != 2) throw Error("'" + std::string(condition) + "' isn't column=value");
        bool wanted = !sides[0].ends_with('!');
        if (!wanted) sides[0].remove_suffix(1);
        return (table.value(row, sides[0]) == table.valueOf(sides[0], sides[1])) == wanted;
    });
}

/// Reads the rules from top to bottom and holds each against its table at once.
class Checker {
public:
    Checker(const TableSet& tables, const NamedContent& named)
        : tables_(tables)
        , named_(named) {}

    std::vector<std::string> check(const TextFiles& rules) {
        // Kinds come first, from all files, so that a rule can use one that stands further down or
        // in another file.
        for (const auto& [path, text] : rules) readKinds(text);
        for (const auto& [path, text] : rules) checkFile(path, text);
        return std::move(faults_);
    }

private:
    using Verb = void (Checker::*)();
    static const std::map<Word, Verb> verbs;

    const TableRows& tableNamed(Word name) const {
        auto found = tables_.find(name);
        if (found == tables_.end()) throw Error("there is no table " + std::string(name));
        return found->second;
    }

    static Words wordsOf(Word line) { return splitWords(line.substr(0, line.find('#'))); }

    void readKinds(Word rules) {
        for (Word text : split(rules, '\n')) {
            if (!text.starts_with("kind ")) continue;
            // `kind Ruby in ItemData` makes ItemData the place of Ruby. One line may give several
            // names the same places, and a later line for a name replaces the earlier one.
            Words words = wordsOf(text), places = cutFrom(words, "in");
            for (size_t i = 1; i < words.size(); i++) kinds_[words[i]] = places;
        }
    }

    void checkFile(const std::string& path, Word rules) {
        // A rule at the top of a file mustn't fall to the last table of the file before.
        table_ = nullptr;
        int line = 0;
        for (Word text : split(rules, '\n')) {
            line++;
            Words words = wordsOf(text);
            if (words.empty()) continue;
            try {
                if (text.starts_with(' '))
                    checkRule(words);
                else if (words[0] != "kind")
                    table_ = &tableNamed(words[0]);
            } catch (const Error& error) {
                faults_.push_back(path + ":" + toText(int64_t(line)) + ": " + error.what());
            }
        }
    }

    void checkRule(Words words) {
        if (!table_) throw Error("it stands below no table");
        // Cut from the end: first `if`, then `per`, then `or`. So they have to stand in the order
        // `or`, `per`, `if`; an `if` before `per` would take `per` for a condition.
        Words conditions = cutFrom(words, "if"), per = cutFrom(words, "per");
        orNone_ = !cutFrom(words, "or").empty();
        columns_.clear();
        // `has` is about whole rows, so no columns stand before it.
        if (words[0] != "has") {
            columns_ = split(words[0], '/');
            words.erase(words.begin());
        }
        auto verb = words.empty() ? verbs.end() : verbs.find(words[0]);
        if (verb == verbs.end()) throw Error("it says nothing that can be checked");
        words_ = Words(words.begin() + 1, words.end());
        groupRows(conditions, per);
        (this->*verb->second)();
    }

    void groupRows(const Words& conditions, const Words& per) {
        std::map<std::string, Group> byKey;
        // Without `per` there is one group even if no row is in it, so that `has` and `covers` can
        // report an empty table. With `per` a group exists only by its rows.
        if (per.empty()) byKey[""];
        // Rows keep the order of the file within a group, which counts, rises and sorted rely on.
        // What isn't served is not checked.
        for (size_t row = 0; row < table_->size(); row++)
            if (table_->isServed(row) && meets(*table_, row, conditions))
                byKey[per.empty() ? "" : joined(*table_, row, split(per[0], '/'))].push_back(row);
        groups_.clear();
        for (auto& [key, group] : byKey) groups_.push_back(std::move(group));
    }

    void fault(int line, const std::string& reason) {
        std::string columns;
        for (Word column : columns_) columns += (columns.empty() ? "" : "/") + std::string(column);
        faults_.push_back(table_->file() + ":" + toText(int64_t(line)) + ": " +
                          (columns.empty() ? "" : columns + ": ") + reason);
    }
    // The argument's type decides: a size_t is a row number, an int a line of the file.
    void fault(size_t row, const std::string& reason) { fault(table_->line(row), reason); }

    // What rows are held against

    Word word(size_t i) const { return i < words_.size() ? words_[i] : throw Error("a word is missing"); }
    double number(size_t row) { return read(table_->value(row, columns_[0]), row); }
    // A cell that isn't a number is the table's fault, not the rule's, so it is reported here and
    // the rule goes on with the other rows. With NAN, comparisons like `<` are false, so `from`
    // adds no second fault.
    double read(const std::string& number, size_t row) {
        try {
            return toNumber(number);
        } catch (const Error& error) {
            fault(row, error.what());
            return NAN;
        }
    }
    /// A limit is a number, or a column of the same row.
    double limit(Word text, size_t row) const {
        // A column's name goes first; only what is no column has to be a number.
        return table_->hasColumn(text) ? toNumber(table_->value(row, text)) : parseReal(text);
    }

    template <class Check> void eachRow(Check check) {
        for (const Group& group : groups_)
            for (size_t row : group) check(row);
    }

    void unique() {
        for (const Group& group : groups_) {
            std::map<std::string, size_t> first;
            for (size_t row : group) {
                // emplace leaves the first row in place, so every later one is reported with the
                // line of the first.
                auto [same, isNew] = first.emplace(joined(*table_, row, columns_), row);
                if (!isNew) fault(row, "line " + toText(int64_t(table_->line(same->second))) + " has the same");
            }
        }
    }

    void alike() {
        for (const Group& group : groups_)
            for (size_t row : group)
                if (joined(*table_, row, columns_) != joined(*table_, group[0], columns_))
                    fault(row, "line " + toText(int64_t(table_->line(group[0]))) + " has another");
    }

    /// `counts from 1`
    void counts() {
        for (const Group& group : groups_) {
            double expected = parseReal(word(1));
            for (size_t row : group) {
                double value = number(row);
                if (value != expected) fault(row, "it should be " + toText(expected));
                // Goes on from what is there, so that one gap gives one fault: in 1, 2, 4, 5 only
                // the 4 is reported.
                expected = value + 1;
            }
        }
    }

    // Holds each row against the one before it in its group; the first has none. 2, 2, 3 is
    // sorted, but doesn't rise at the second 2.
    template <class Wrong> void eachStep(Wrong wrong, const std::string& reason) {
        for (const Group& group : groups_)
            for (size_t i = 1; i < group.size(); i++)
                if (wrong(number(group[i]), number(group[i - 1]))) fault(group[i], reason);
    }
    void rises() { eachStep(std::less_equal(), "it isn't more than in the row before"); }
    void sorted() { eachStep(std::less(), "it is less than in the row before"); }

    /// `from 1`, `from 1 to count_max`
    void from() {
        eachRow([&](size_t row) {
            double value = number(row);
            if (value < limit(word(0), row)) fault(row, "it is less than " + std::string(word(0)));
            // In `from 1 to count_max`, words_ is `1`, `to`, `count_max`; the upper limit is
            // therefore word 2. Both limits themselves are allowed.
            if (words_.size() > 1 && value > limit(word(2), row)) fault(row, "it is more than " + std::string(word(2)));
        });
    }

    /// `only Ruby Item`
    void only() {
        eachRow([&](size_t row) {
            // Compares the text of the cell, not its comparable value, so that a rule can list an
            // enumeration's members by name.
            if (!std::ranges::count(words_, table_->cellText(row, columns_[0])))
                fault(row, table_->cellText(row, columns_[0]) + " isn't allowed here");
        });
    }

    void weighs() {
        for (const Group& group : groups_) {
            double sum = 0;
            for (size_t row : group) {
                for (Word column : columns_) sum += toNumber(table_->value(row, column));
                if (number(row) < 0) fault(row, "a weight is below 0");
            }
            if (!group.empty() && sum <= 0) fault(group[0], "no weight is above 0");
        }
    }

    /// `covers TravelerData grade!=Vip`
    void covers() {
        const TableRows& other = tableNamed(word(0));
        const Words conditions(words_.begin() + 1, words_.end());
        double needed = 0;
        for (size_t row = 0; row < other.size(); row++) needed += other.isServed(row) && meets(other, row, conditions);
        for (const Group& group : groups_) {
            double sum = 0;
            for (size_t row : group) sum += number(row);
            // Each group has to reach the number by itself: if 12 are needed, 5 + 6 is too few.
            if (sum < needed)
                fault(group.empty() ? 1 : table_->line(group[0]),
                      "together they are " + toText(sum) + ", and " + other.name() + " has " + toText(needed));
        }
    }

    void differ() {
        eachRow([&](size_t row) {
            std::set<std::string> seen;
            for (Word column : columns_) {
                std::string value = table_->value(row, column);
                // What names nothing may stand there repeatedly: 0, 5, 0 passes, 5, 0, 5 doesn't.
                if (!isNone(value) && !seen.insert(value).second) fault(row, value + " is there twice");
            }
        });
    }

    /// `has id=3 own=1`, `has 16 rows`
    void has() {
        for (const Group& group : groups_) {
            int line = group.empty() ? 1 : table_->line(group[0]);
            if (words_.size() == 2 && words_[1] == "rows") {
                if (double(group.size()) < parseReal(words_[0]))
                    fault(line, "there are fewer than " + std::string(words_[0]));
                continue;
            }
            // One row has to meet all the conditions at once, and each group needs such a row.
            if (std::ranges::none_of(group, [&](size_t row) { return meets(*table_, row, words_); })) {
                std::string wanted;
                for (Word condition : words_) wanted += " " + std::string(condition);
                fault(line, "there is no row with" + wanted);
            }
        }
    }

    // References

    /// A place is a table, whose rows go by id, or table.column/column. It may have only rows of a kind:
    /// table:grade=Vip
    struct Place {
        const TableRows& table;
        Words columns, conditions;
    };
    // `TravelerData.id/grade:grade=Vip` gives the table TravelerData, the columns `id` and `grade`
    // and the condition `grade=Vip`. The condition is cut off first, so that a dot in it isn't
    // taken for the one before the columns.
    Place placeOf(Word text) const {
        size_t colon = text.find(':');
        Words conditions;
        if (colon != Word::npos) conditions = {text.substr(colon + 1)};
        text = text.substr(0, colon);
        size_t dot = text.find('.');
        return {tableNamed(text.substr(0, dot)), dot == Word::npos ? Words{"id"} : split(text.substr(dot + 1), '/'),
                conditions};
    }
    const Keys& keysAt(Word text) {
        // Each place is gathered once, when first asked for, and kept under its text. Adding to a
        // map doesn't move its entries, so the references given out stay good.
        auto [known, isNew] = keys_.try_emplace(text);
        if (isNew) {
            auto [table, columns, conditions] = placeOf(text);
            for (size_t row = 0; row < table.size(); row++)
                if (table.isServed(row) && meets(table, row, conditions))
                    known->second.insert(joined(table, row, columns));
        }
        return known->second;
    }

    /// What one of the joined columns stands for: its value or all entries of its list, `1..count` for each number of
    /// them, `=None` for always that.
    std::vector<std::string> meant(Word column, size_t row, const TableRows& table, Word there) const {
        // The text after `=` is read the way the column it is compared with would read it, as it
        // has no column of its own.
        if (column.starts_with('=')) return {table.valueOf(there, column.substr(1))};
        size_t dots = column.find("..");
        if (dots == Word::npos) return table_->values(row, column);
        std::vector<std::string> numbers;
        double last = limit(column.substr(dots + 2), row);
        // Both ends count: with a count of 3, `1..count` gives 1, 2 and 3. With 0 it gives
        // nothing, and mustBeAt has nothing to look for.
        for (double i = limit(column.substr(0, dots), row); i <= last; i++) numbers.push_back(toText(i));
        return numbers;
    }

    void mustBeAt(const Words& places, size_t row) {
        // The first place settles how many columns there are and how `=` is read; the others only
        // serve as further places to look.
        auto [table, columns, conditions] = placeOf(places.at(0));
        if (columns.size() != columns_.size()) throw Error("it has not as many columns on both sides");
        // Builds every combination, column by column: a type 2 with the list 5, 6 grows from `2`
        // to `2/5` and `2/6`. It starts with one empty key, as with none there would be nothing to
        // lengthen.
        std::vector<std::string> keys{""};
        for (size_t i = 0; i < columns.size(); i++) {
            std::vector<std::string> longer;
            for (const std::string& key : keys)
                for (const std::string& value : meant(columns_[i], row, table, columns[i]))
                    longer.push_back(i ? key + "/" + value : value);
            keys = longer;
        }
        for (const std::string& key : keys) {
            if (orNone_ && isNone(key)) continue;
            if (std::ranges::any_of(places, [&](Word place) { return keysAt(place).contains(key); })) continue;
            fault(row,
                  "there is no " + key + " in " + std::string(places[0]) + (places.size() > 1 ? " or the like" : ""));
        }
    }

    void in() {
        eachRow([&](size_t row) { mustBeAt(words_, row); });
    }
    /// `is Item`
    void is() {
        auto kind = kinds_.find(word(0));
        if (kind == kinds_.end()) throw Error("there is no kind " + std::string(word(0)));
        eachRow([&](size_t row) { mustBeAt(kind->second, row); });
    }
    /// `by reward_type`
    void by() {
        eachRow([&](size_t row) {
            // The kind changes from row to row with the text in the other column. A text that is
            // no kind leaves the row unchecked.
            auto kind = kinds_.find(table_->cellText(row, word(0)));
            if (kind != kinds_.end()) mustBeAt(kind->second, row);
        });
    }

    void text() {
        eachRow([&](size_t row) {
            for (Word column : columns_)
                for (const std::string& key : table_->values(row, column))
                    if (!(orNone_ && isNone(key)) && !named_.textKeys.contains(key))
                        fault(row, "there is no text '" + key + "'");
        });
    }
    void mustBeAmong(const std::set<std::string, std::less<>>& names, const std::string& kind) {
        eachRow([&](size_t row) {
            // Several columns make one name here, joined by slashes, while text() takes each
            // column by itself.
            std::string name = joined(*table_, row, columns_);
            if (!(orNone_ && isNone(name)) && !names.contains(lowerCase(name)))
                fault(row, "there is no " + kind + " '" + name + "'");
        });
    }
    void sprite() { mustBeAmong(named_.sprites, "sprite"); }
    void templated() { mustBeAmong(named_.templates, "template"); }
    void square() {
        eachRow([&](size_t row) {
            // 16 gives a side of 4, and 4 * 4 is 16; 17 gives 4 too, and fails. The root of a
            // negative number is NAN, which is unequal to everything, so it fails as well.
            double value = number(row), side = std::round(std::sqrt(value));
            if (side < 1 || side * side != value) fault(row, "it is no square number");
        });
    }
    /// Of several, none is before the one that stands before it.
    void date() {
        eachRow([&](size_t row) {
            double last = -INFINITY;
            for (Word column : columns_) {
                const std::string text = table_->value(row, column);
                auto date = engine::parseDate(text);
                if (!date) fault(row, "'" + text + "' is no date");
                if (date && *date < last) fault(row, text + " is too early");
                // A text that is no date leaves the last good one to compare with. Equal dates
                // pass.
                last = date.value_or(last);
            }
        });
    }
    /// The way over a board: `cell_position;…`, with each position up to max_length once.
    void board() {
        eachRow([&](size_t row) {
            // Cell numbers stay below this: 4 by 3 gives 12, so 11 is the highest.
            double cells = limit("size_x", row) * limit("size_y", row);
            std::set<std::string> taken, positions;
            const std::string path = table_->value(row, columns_[0]);
            for (Word entry : split(path, ';')) {
                std::string cell(entry.substr(0, entry.find('_')));
                if (read(cell, row) >= cells) fault(row, "there is no cell " + cell);
                if (!taken.insert(cell).second) fault(row, "it comes to cell " + cell + " twice");
                // `7_2` is cell 7 at position `_2`. The underscore stays, so the search below puts
                // one before its numbers.
                positions.emplace(entry.substr(cell.size()));
            }
            double length = limit("max_length", row);
            for (double position = 1; position <= length; position++)
                if (!positions.contains("_" + toText(position))) fault(row, "it lacks position " + toText(position));
            // The loop only finds gaps. With a max_length of 3, `_1` to `_4` has none, but 4
            // positions are too many.
            if (double(positions.size()) > length) fault(row, "it is longer than max_length");
        });
    }

    const TableSet& tables_;
    const NamedContent& named_;
    // The keys here and in keys_ are views into the rule files, which have to live as long as the
    // checker.
    std::map<Word, Words> kinds_; ///< where to look for what a kind names
    std::map<Word, Keys> keys_;   ///< all that a place holds
    std::vector<std::string> faults_;
    const TableRows* table_ = nullptr;

    // The rule at hand
    Words columns_, words_; ///< before and behind the verb
    bool orNone_ = false;   ///< what is empty or below 1 names nothing, and may
    std::vector<Group> groups_;
};

// Rules write a verb as it stands on the left. A new method needs an entry here, or its rules are
// reported as saying nothing that can be checked.
const std::map<Word, Checker::Verb> Checker::verbs = {
    {"unique", &Checker::unique}, {"counts", &Checker::counts},
    {"rises", &Checker::rises},   {"sorted", &Checker::sorted},
    {"from", &Checker::from},     {"only", &Checker::only},
    {"weighs", &Checker::weighs}, {"covers", &Checker::covers},
    {"differ", &Checker::differ}, {"has", &Checker::has},
    {"in", &Checker::in},         {"is", &Checker::is},
    {"by", &Checker::by},         {"text", &Checker::text},
    {"sprite", &Checker::sprite}, {"date", &Checker::date},
    {"alike", &Checker::alike},   {"square", &Checker::square},
    {"board", &Checker::board},   {"template", &Checker::templated},
};

} // namespace

std::vector<std::string> findFaults(const TableSet& tables, const TextFiles& rules, const NamedContent& named) {
    return Checker(tables, named).check(rules);
}

std::vector<std::string> findUnevenRows(const std::string& path, std::string_view texts) {
    std::vector<std::string> faults;
    const auto lines = split(texts, '\n');
    // The first line sets how many cells a row has. As each line is split by itself, no row may
    // run over two lines.
    const size_t columns = splitTextTable(lines.front()).at(0).size();
    for (size_t i = 1; i < lines.size(); i++) {
        const auto rows = splitTextTable(lines[i]);
        if (rows.empty()) continue;
        const auto& cells = rows.front();
        // Of 3 columns, `KEY,a,` gives 2 cells and passes, as its last is empty; `KEY,a` gives 2
        // as well and is a fault.
        const bool endsEmpty = cells.size() + 1 == columns && trimmed(lines[i]).ends_with(','); // which gives no cell
        if (cells.size() != columns && !endsEmpty)
            faults.push_back(fmt::format("{}:{}: has {} cells, not {}", path, i + 1, cells.size(), columns));
    }
    return faults;
}
