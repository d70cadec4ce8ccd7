#pragma once

class Container;
class GameEntitiesPool;
class Node;

// Builds and binds what the player forms words with: the wheel on the control panel and the tiles in the strip. Tiles
// fly to the board inside the pool's node, which therefore has to be in front.
void InstallWheel(Container& services, Node& panel, Node& strip, GameEntitiesPool& pool);
