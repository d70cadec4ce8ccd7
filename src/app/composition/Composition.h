#pragma once

class Container;
class Node;

// These functions define which services the game has. StartGame.cpp and MainStage.cpp call them in the order of the
// start. Whatever belongs to a single room is added by the room's file in the folder "rooms".

// Services for the whole run of the game.

// Access to the outside world: cloud, store, sound device, analytics. Needs Device and CloudTransport.
void InstallWorld(Container& container);
// The player's saved data and the game's clock.
void InstallPlayerData(Container& container);
// Chooses the language. Needs the player's data and the device.
void InstallTexts(Container& container);
// The documents of the remote configuration, and what keeps them up to date.
void InstallConfiguration(Container& container);
// The documents and services of all rooms.
void InstallRooms(Container& container);

// Services for the main scene.

// Counts coins, sessions and play time. Migrates old saved data right away, before any service of the scene reads them.
void InstallPlayerServices(Container& scene);
// The offers of the store and when they are promoted. Called by the store's room.
void InstallOffers(Container& scene);
// When timed events and their promotions start and end. Called by the room of events.
void InstallEventMachine(Container& scene);
// Sounds and music. The music starts playing as soon as its services exist.
void InstallSounds(Container& scene);
// The levels, the choice of the next one, and the features that unlock as the player advances.
void InstallLevels(Container& scene);
// What the game remembers about the player to choose suitable levels. Called by InstallLevels.
void InstallMetrics(Container& scene);
// The main menu, the game screen, and the transitions between them. GamePanel.cpp and MainMenuScreen.cpp bind the
// services of their own screens.
void InstallScreens(Container& scene, Node& root);
// The pools of effects and other reusable views, and their settings. The pools are nodes below the root.
void InstallEffects(Container& scene, Node& root);
// The layer of dialogs and toasts, and what opens them.
void InstallDialogs(Container& scene, Node& root);
// What all rooms add to the scene. Must be called last, because rooms use everything above.
void InstallRoomsForScene(Container& scene, Node& root);
