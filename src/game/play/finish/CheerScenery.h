#pragma once

class Node;

// A bright sky with rays, and the sea below: the scene behind a completed level.
Node& AddCheerScenery(Node& parent);
