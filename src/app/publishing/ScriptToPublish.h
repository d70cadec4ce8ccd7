#pragma once

#include <string>

class Container;

// Makes a game use the script that was just published to it. Throws an error for the operator if that fails, because
// games would silently keep their built-in script and mention the problem only in their logs.
void CheckScript(const std::string& key, const std::string& text, Container& services);
