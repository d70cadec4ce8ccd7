#pragma once

#include "game/account/save/TutorialsSnapshot.h"

class Container;
struct FirestoreGameStateDocument;

// Converts between the cloud's document and the saved data of all features, which build and apply the sections.
class PrefsGameStateSnapshotProvider
{
public:
    explicit PrefsGameStateSnapshotProvider(Container& services) : _services(services) {}

    void GetSnapshot(FirestoreGameStateDocument& document) const;
    // Applies everything within this call. A section that fails is logged and does not stop the others.
    void SetSnapshot(const FirestoreGameStateDocument& document) const;
    // Must be called before another player's copy is applied. Some sections are merged with the data on the device, so
    // the player would find levels, days and quests completed that they have never played.
    void ForgetMergedData() const;

    TutorialsSnapshot GetTutorialsSnapshot() const;
    // Clears every flag that is not set in the snapshot.
    void SetTutorialSnapshot(const TutorialsSnapshot& snapshot) const;

private:
    template <class Settings, class Section, class... Rest>
    void Apply(const std::optional<Section>& section, const Rest&... rest) const;
    void ForgetOpenedLevels() const;

    Container& _services;
};
