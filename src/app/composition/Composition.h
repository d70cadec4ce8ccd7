#pragma once

class Container;
class Node;

// Which services the game has. StartGame.cpp and MainStage.cpp call these functions in the order of the start. They
// lay the ground; what a room adds to it stands in the room's file in the folder "rooms".

// For the whole run of the game.

// What the game asks of the world outside. Needs Device and CloudDoor.
void InstallWorld(Container& container);
// The player's saved data and the clock by which they go.
void InstallPlayerData(Container& container);
// Needs the player's data and the device, and settles the language.
void InstallTexts(Container& container);
// The documents of the remote configuration, and what keeps them up to date.
void InstallConfiguration(Container& container);
// The documents and services of all rooms.
void InstallRooms(Container& container);

// For the main scene.

// What counts coins, sessions and play time. Saved data are brought up to date at once, before any service of the scene
// reads them.
void InstallPlayerServices(Container& scene);
// What is on offer, and when it is promoted; a part of the store.
void InstallOffers(Container& scene);
// When timed events begin and end, with the promotions that go by them; a part of the events.
void InstallEventMachine(Container& scene);
// The music begins with them.
void InstallSounds(Container& scene);
// The levels, what chooses the next one, and what opens in the course of the game.
void InstallLevels(Container& scene);
// What is remembered about the player for the choice of levels; a part of the levels.
void InstallMetrics(Container& scene);
// The main menu and the game level, and what leads from one to the other. GamePanel.cpp and MainMenuScreen.cpp bind
// what only their screen knows.
void InstallScreens(Container& scene, Node& root);
// The pools of what flies and glows, and their settings. They lie below the root of the scene.
void InstallEffects(Container& scene, Node& root);
// The layer of dialogs and toasts, and what opens them.
void InstallDialogs(Container& scene, Node& root);
// What all rooms add to the scene; it comes last.
void InstallRoomsForScene(Container& scene, Node& root);
