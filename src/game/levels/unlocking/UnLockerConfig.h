#pragma once

#include "game/levels/unlocking/UnLockElementType.h"
#include "kit/config/documents/MergedJsonConfig.h"

// The total level ids from which an element is shown as locked and from which it is open. -1 means never.
struct UnLockerConfig
{
    static constexpr int Never = -1;

    int LockedShow = 0;
    int UnLockedShow = 0;
    int TutorialPriority = 0;
    bool ForceHide = false;
    // The mechanic that must be on.
    std::string Softlaunch;

    bool OpensAt(int level) const { return UnLockedShow != Never && level >= UnLockedShow; }

    void Fields(Archive& a)
    {
        a("LockedShow", LockedShow);
        a("UnLockedShow", UnLockedShow);
        a("TutorialPriority", TutorialPriority);
        a("ForceHide", ForceHide);
        a("Softlaunch", Softlaunch);
    }
};

// The records of all elements by name.
class GameElementsUnlockRemoteConfig : public MergedJsonConfig<std::string, UnLockerConfig>
{
public:
    GameElementsUnlockRemoteConfig() : MergedJsonConfig("unlock_game_elements_config") {}

    void Check(const OrderedMap<std::string, UnLockerConfig>& elements) const override
    {
        RefuseIf(elements.IsEmpty(), "nothing would ever open");
    }

    // Null for an element without a record.
    const UnLockerConfig* Find(UnLockElementType element) const { return GetConfigData().Find(EnumName(element)); }
};
