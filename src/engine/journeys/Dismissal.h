#pragma once

class JourneyPlayer;
class JourneyWords;

// Plays on and leaves every tip, dialog and foreign screen the free way, until none has come for a second. Features
// teach it their screens with JourneyWords::AddWayOut; a dialog or foreign screen that nobody has taught is left by its
// CloseButton. It fails, and names what is in the way, when that does not go.
// While one of the preferred nodes is seen, that is tapped instead. Answers what it has met.
std::vector<std::string> Dismiss(
    JourneyPlayer& player, const JourneyWords& words, const std::vector<std::string>& preferred);
