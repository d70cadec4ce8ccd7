#pragma once

#include <string>
#include <vector>

class Stage;

// Describes, in one sentence each, what is wrong with the visible texts: a key instead of a text, letters that had to
// shrink too much, a text that is too large for its area or overlaps another one.
std::vector<std::string> FindTextFaults(Stage& stage);
