#pragma once

#include "engine/nodes/Node.h"

class Random;

// Where things appear that fly from a node to their counter: all round its middle.
std::vector<Vec2> PickSpawnPositions(const Node& source, int count, Random& random);
