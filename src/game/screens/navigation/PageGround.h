#pragma once

class Node;

// The quiet water behind a page that has no scenery of its own.
void AddPageGround(Node& parent);
