#pragma once

#include <string>

class Container;

// Has a game use the script that was just published to it. Fails with a sentence: games would go on with their own
// script, and only their logs would say why.
void CheckScript(const std::string& key, const std::string& text, Container& stage);
