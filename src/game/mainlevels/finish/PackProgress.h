#pragma once

class PacksConfig;

// How far the player has come in a pack, with the level that was completed last.
struct PackProgress
{
    int PackId = 0;
    int LevelsDone = 0;
    int LevelsCount = 1;
    // Behind the last pack: each one is a kilometre on the open sea.
    int EndlessLevels = 0;

    bool IsEndless() const { return EndlessLevels > 0; }
    // Before that level, 0 to 1. Each endless one fills the ring anew.
    float Start() const { return IsEndless() ? 0 : float(LevelsDone - 1) / float(LevelsCount); }
    float End() const { return IsEndless() ? 1 : float(LevelsDone) / float(LevelsCount); }

    // The player is on the next level already. A completed pack is shown full.
    static PackProgress BeforeLevel(const PacksConfig& packs, int nextTotalLevelId, bool isPackComplete);
};
