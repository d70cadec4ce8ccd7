#pragma once

class Container;
class Node;

// Adds all mechanics that put items on letters to the game screen, and binds the services that others need from them.
void AddEventMechanics(Node& gamePanel, Container& services);
