#pragma once

class CoinCountView;
class Container;
class Node;

// Puts the three helpers right of the wheel and the video button left of it, and adds all that they need to the
// services of the game panel.
void InstallHints(Container& services, Node& controls, CoinCountView& coins);
