#pragma once

class Button;
class Node;

// The player's portrait and coins at the top of the main menu. Answers the settings button.
Button& AddMenuHeader(Node& parent);
