#pragma once

#include "game/account/save/TutorialsSnapshot.h"

class Container;
struct FirestoreGameStateDocument;

// Between the cloud's document and the saved data of all features; each of them builds and applies its own section.
class PrefsGameStateSnapshotProvider
{
public:
    explicit PrefsGameStateSnapshotProvider(Container& services) : _services(services) {}

    void GetSnapshot(FirestoreGameStateDocument& document) const;
    // All in this call. A section that fails is logged, and the others are applied all the same.
    void SetSnapshot(const FirestoreGameStateDocument& document) const;
    // Before the copy of another player: some sections are united with what is here, and he would find levels, days
    // and quests done that he has not played.
    void ForgetGame() const;

    TutorialsSnapshot GetTutorialsSnapshot() const;
    // Clears every flag that the section does not hold as true.
    void SetTutorialSnapshot(const TutorialsSnapshot& snapshot) const;

private:
    template <class Settings, class Section, class... Rest>
    void Apply(const std::optional<Section>& section, const Rest&... rest) const;
    void ForgetBegunLevels() const;

    Container& _services;
};
