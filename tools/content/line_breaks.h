#pragma once

#include "winlib/values/text.h"

#include <vector>

// A fraction or an index may have blanks inside.
std::vector<string> Words(const string& text);

// Where a line is not broken: in a formula, before a dash, after a short word, between a number and its unit,
// before a symbol that ends a clause.
bool BelongTogether(const string& before, const string& after);

// A line of an explanation with hard blanks in those places. A long formula may be broken after "=".
string WithHardBlanks(const string& line);
