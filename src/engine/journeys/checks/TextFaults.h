#pragma once

#include <string>
#include <vector>

class Stage;

// What is wrong with the texts that the player sees now, one sentence each: a key instead of a text, letters that had
// to shrink too much, a text that leaves its place or lies on another one.
std::vector<std::string> FindTextFaults(Stage& stage);
