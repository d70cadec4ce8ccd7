#pragma once

class Node;

// The cove behind the main menu: sky, bay and island, and the hill on which everything else stands. The page is the
// one that slides. Answers the hill.
Node& AddCove(Node& parent, Node& page);
