#pragma once

class Button;
class Node;

// Adds the player's portrait and coins at the top of the main menu. Returns the settings button.
Button& AddMenuHeader(Node& parent);
