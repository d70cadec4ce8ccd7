#pragma once

class Alarms;
class AquariumsMetaInfo;
class MyDtTime;
class PacksConfig;
class Preferences;

// What a migration works on: the player's saved data, and what it needs to understand them.
struct SavedGame
{
    Preferences& Data;
    const PacksConfig& Packs;
    const AquariumsMetaInfo& Aquariums;
    const MyDtTime& Time;
    // Null on a system without reminders.
    Alarms* Notifications = nullptr;
};

// Each function converts saved data to the format of its version. All of them must tolerate missing and unreadable
// values, and data that they have already converted.

// Helpers are unlocked like other features.
void Migration_2_5(SavedGame& game);
// Saved boards become records.
void Migration_2_6(SavedGame& game);
// The types of event items on letters are counted from 0 instead of -1.
void Migration_2_7(SavedGame& game);
// Saved boards contain a version number.
void Migration_2_11_1(SavedGame& game);
// Levels in progress are marked.
void Migration_2_12(SavedGame& game);

// The list of words found last also records which of them were extra words.
void Migration_2_14(SavedGame& game);
// Statistics are estimated for players who had none.
void Migration_2_15_1(SavedGame& game);
void Migration_2_16_24(SavedGame& game);
// Timers replace separately saved dates.
void Migration_2_18(SavedGame& game);
// Cancels reminders that an older version has planned.
void Migration_2_19(SavedGame& game);
// Spins move into the inventory.
void Migration_2_24(SavedGame& game);
// The running event moves into the event machine.
void Migration_2_26(SavedGame& game);

void Migration_3_0(SavedGame& game);
// Storable spins become collected ones.
void Migration_3_1_9(SavedGame& game);
// Reminders and quests are stored as lists, and the question for a rating has a cooldown.
void Migration_4_6(SavedGame& game);
// A single level number replaces the numbers of pack and level.
void Migration_4_8(SavedGame& game);

// The monthly collection becomes a record of the calendar.
void Migration_5_2(SavedGame& game);
// The aquarium counts targets instead of stars.
void Migration_5_6(SavedGame& game);
void Migration_5_9(SavedGame& game);
// The level number is stored in a protected form.
void Migration_5_10(SavedGame& game);
void Migration_5_18(SavedGame& game);
void Migration_5_25(SavedGame& game);
