#pragma once

class Container;
class GameEntitiesPool;
class Node;

// Builds what the player forms words with, and binds it: the wheel on the control panel and the tiles in their strip.
// Letters on their way to the board fly in the pool's node, so that lies in front.
void InstallWheel(Container& services, Node& panel, Node& strip, GameEntitiesPool& pool);
