#pragma once

class Node;

// Adds the cove behind the main menu: sky, bay and island, and the hill on which everything else stands. Its layers
// follow the page when that slides. Returns the hill.
Node& AddCove(Node& parent, Node& page);
