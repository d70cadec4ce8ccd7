#pragma once

#include "base/collections/OrderedMap.h"
#include "base/json/Archive.h"

#include <string>
#include <vector>

// The aquariums in the copy that the cloud keeps.
struct AquariumsSnapshot
{
    int Shells = 0;
    int CurrentAquariumIndex = 0;
    int CurrentTargetIndex = 0;
    // What was bought, by the name of the aquarium.
    OrderedMap<std::string, std::vector<std::string>> Aquariums;
    // The language of the shells above, and those of the others. Copies of earlier versions have neither.
    std::string ShellsLanguage;
    OrderedMap<std::string, int> OtherShells;

    void Fields(Archive& a)
    {
        a("Shells", Shells);
        a("CurrentAquariumIndex", CurrentAquariumIndex);
        a("CurrentTargetIndex", CurrentTargetIndex);
        a("Aquariums", Aquariums);
        if (!a.IsReading() && ShellsLanguage.empty())
            return;
        a("ShellsLanguage", ShellsLanguage);
        a("OtherShells", OtherShells);
    }
};
