#include "app/developer/cheats/CheatPages.h"

#include "base/text/Format.h"
#include "base/text/Split.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/AquariumsMetaInfo.h"

#include <algorithm>

// Jumps to any aquarium, and opens or closes the items of the one that its dropdown names.
class AquariumCheatView : public CheatsView<AquariumPlayerSettings, AquariumsMetaInfo>
{
public:
    void Initialize() override
    {
        const std::string active(Trim(Settings().AquariumLastActive.Get()));
        _setAquariumId = _previousAquariumId = TryParseEnum<AquariumId>(active).value_or(AquariumId::Italy);
        std::vector<std::string> names;
        for (const AquariumInfo& aquarium : Catalogue().Aquariums)
            names.push_back(EnumName(aquarium.AquariumId));

        Rows().Choice(
            "Aquarium", "Aquarium", names, Catalogue().GetAquariumIndexById(_setAquariumId),
            [this](int index) { _setAquariumId = Catalogue().Aquariums.at(size_t(index)).AquariumId; });
        Rows().Action("Open", "Fill those before it", "Go there", [this] { OpenAquarium(); });
        Rows().Choice("Target", "Star target", {"0", "1", "2"}, 0, [this](int index) { _setTargetId = index; });
        Rows().Action("SetTarget", "", "Set target", [this] { Settings().CurrentTargetIndex = _setTargetId; });
        _progress = Rows().Value("Progress", "Items");
        Rows().Action("OpenNext", "The next item", "Open", [this] { OpenNextItem(); });
        Rows().Action("ClosePrevious", "The last item", "Close", [this] { ClosePreviousItem(); });
        Rows().Action("OpenAll", "Every item", "Open all", [this] { OpenAll(); });
        Rows().Action("CloseAll", "Every item", "Close all", [this] { Store({}); });
        UpdateLabel();
    }

private:
    using ItemIds = std::vector<std::string>;

    AquariumPlayerSettings& Settings() const { return Use<AquariumPlayerSettings>(); }
    const AquariumsMetaInfo& Catalogue() const { return Use<AquariumsMetaInfo>(); }

    ItemIds AllItems(AquariumId id) const
    {
        ItemIds ids;
        for (const AquariumItemInfo& item : Catalogue().Info(id).Items)
            ids.push_back(item.ItemId);
        return ids;
    }

    void OpenAquarium()
    {
        if (_setAquariumId == _previousAquariumId)
            return;
        bool isBefore = true;
        for (const AquariumInfo& aquarium : Catalogue().Aquariums)
        {
            isBefore = isBefore && aquarium.AquariumId != _setAquariumId;
            Settings().SaveAquariumState(aquarium.AquariumId, isBefore ? AllItems(aquarium.AquariumId) : ItemIds());
        }
        Settings().CurrentAquariumIndex = Catalogue().GetAquariumIndexById(_setAquariumId);
        Settings().AquariumLastActive = EnumName(_setAquariumId);
        _previousAquariumId = _setAquariumId;
        UpdateLabel();
    }

    void OpenNextItem()
    {
        const ItemIds state = Settings().GetAquariumState(_setAquariumId);
        const ItemIds all = AllItems(_setAquariumId);
        const auto next = std::ranges::find_if(all, [&](const auto& id) { return std::ranges::count(state, id) == 0; });
        if (next != all.end())
            Settings().UnlockItem(_setAquariumId, *next);
        UpdateLabel();
    }

    void ClosePreviousItem()
    {
        ItemIds state = Settings().GetAquariumState(_setAquariumId);
        if (state.empty())
            return UpdateLabel();
        ItemIds queue = Settings().GetItemsQueue(_setAquariumId);
        queue.push_back(state.back());
        state.pop_back();
        Store(state);
        Settings().SetItemsQueue(_setAquariumId, queue);
    }

    void OpenAll()
    {
        Store(AllItems(_setAquariumId));
        Settings().SetItemsQueue(_setAquariumId, {});
    }

    void Store(const ItemIds& state)
    {
        Settings().SaveAquariumState(_setAquariumId, state);
        UpdateLabel();
    }

    void UpdateLabel()
    {
        const ItemIds state = Settings().GetAquariumState(_setAquariumId);
        const size_t total = Catalogue().Info(_setAquariumId).Items.size();
        SetText(
            *_progress, state.empty()           ? Format("Пусто 0/{0}", total)
                        : state.size() == total ? Format("Все открыто {0}/{1}", state.size(), total)
                                                : Format("{0} {1}/{2}", state.back(), state.size(), total));
    }

    Ref<Label> _progress;
    AquariumId _setAquariumId = AquariumId::Italy;
    // The aquarium to which this view moved the player last, or at first the one where they already were.
    AquariumId _previousAquariumId = AquariumId::Italy;
    int _setTargetId = 0;
};

void AddAquariumCheats(CheatDialogPage& page)
{
    page.AddView<AquariumCheatView>("Aquarium");
}
