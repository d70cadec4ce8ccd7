#pragma once

class Container;
class Node;

// Adds everything that may lie on letters to the game screen, and makes it known in that container.
void AddEventMechanics(Node& gamePanel, Container& services);
