#pragma once

#include <string>
#include <vector>

// What the game's program, which lies beside that of the server, prints when it is asked something. What it complains
// about goes to the operator, and then this fails.
std::string AskGameProgram(std::vector<std::string> arguments);
