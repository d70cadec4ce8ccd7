#pragma once

class PacksConfig;

// How far the player has come in a pack, including the level that was just completed.
struct PackProgress
{
    int PackId = 0;
    int LevelsDone = 0;
    int LevelsCount = 1;
    // 0 until the packs end. From then on each level counts as a kilometre on the open sea.
    int EndlessLevels = 0;

    bool IsEndless() const { return EndlessLevels > 0; }
    // How full the ring is before and after that level, from 0 to 1. Each endless level fills a whole ring.
    float Start() const { return IsEndless() ? 0 : float(LevelsDone - 1) / float(LevelsCount); }
    float End() const { return IsEndless() ? 1 : float(LevelsDone) / float(LevelsCount); }

    // Takes the level that the player is on already, the one after the completed level. A completed pack is shown full.
    static PackProgress BeforeLevel(const PacksConfig& packs, int nextTotalLevelId, bool isPackComplete);
};
