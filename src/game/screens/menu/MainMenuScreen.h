#pragma once

class Container;
class Node;

// Builds the screen of the main menu with its pages and its navigation bar, and binds their services.
void InstallMainMenu(Container& scene, Node& root);
