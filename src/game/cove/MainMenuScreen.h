#pragma once

class Container;
class Node;
class RouterView;

// Builds the screen of the main menu with its pages and its navigation bar, and binds their services.
RouterView& InstallMainMenu(Container& scene, Node& root);
