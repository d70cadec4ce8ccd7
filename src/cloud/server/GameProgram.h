#pragma once

#include <string>
#include <vector>

// Runs the game's program, which is installed beside the server's, and returns what it prints. Its error messages go to
// the operator, and then this throws.
std::string RunGameProgram(std::vector<std::string> arguments);
