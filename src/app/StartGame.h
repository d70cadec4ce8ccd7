#pragma once

class App;

// Begins the game from the splash on. The services of the application already hold what lies outside: Device,
// CloudServer and HttpClient.
void StartGame(App& app);
