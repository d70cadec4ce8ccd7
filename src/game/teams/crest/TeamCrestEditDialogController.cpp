#include "game/teams/crest/TeamCrestEditDialogController.h"

#include "engine/tweens/Sequence.h"
#include "game/analytics/AppAnalytics.h"
#include "game/teams/crest/OptionSelectComponent.h"
#include "game/teams/crest/TeamCrestImageComponent.h"
#include "game/teams/crest/TeamsCrestConfig.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/sound/AudioName.h"
#include "kit/widgets/pools/UIElementsPool.h"

namespace
{
void AddPictureOption(Node& element)
{
    Image& image = AddImage(element, Place::Center({92, 92}), "");
    element.Add<AspectRatioSelectElementComponent>(image);
    element.Add<ColorOptionsSelectElementView>(image);
}

void AddFillOption(Node& element)
{
    Image& shape = AddImage(element, Place::Center({92, 92}), "");
    Image& fill = AddImage(element, Place::Center({92, 92}), TeamsCrestConfig::GetFillSprite(0));
    element.Add<SpriteSelectElementComponent>(fill);
    element.Add<FillOptionSelectElementView>(shape, fill);
}

void AddColorOption(Node& element)
{
    element.Add<ColorSelectElementComponent>(AddImage(element, Place::Center({68, 68}), "glyphs/disc"));
}
}

TeamCrestEditDialogController& TeamCrestEditDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<TeamCrestEditDialogController>(
        parent, {.Title = "Teams.Crest.Title", .Height = 1560, .ClosesOnBackgroundClick = false});
    dialog.SetSounds(AudioName::TeamsCrestEditDialogOpen, AudioName::DialogOut);
    Node& panel = dialog.Panel();
    dialog._preview = TeamCrestImageComponent::Build(panel, Place::Top({240, 240}, 192));
    Button& random = AddRoundButton(panel, Place::Top({120, 120}, 256, 240), "glyphs/shuffle", Colors::Ocean);
    random.GetNode().SetName("RandomButton");
    random.OnClick.Add(&dialog, &TeamCrestEditDialogController::Randomize);

    const auto addRow = [&](std::string name, const Place& place, OptionSelectComponent::ElementTemplate element)
    {
        auto& list = OptionSelectComponent::Build(panel, place, element);
        list.GetNode().SetName(std::move(name));
        list.OnSelectionChangedEvent.Add(
            &dialog, [row = Row(dialog._rows.size())](TeamCrestEditDialogController& self, int id)
            { self.OnSelectionChanged(row, id); });
        dialog._rows.emplace_back(list);
    };
    for (float top = 444; const std::string part : {"Shape", "Fill", "Icon"})
    {
        AddLabel(
            panel, Place::Top({640, 52}, top), Style::HeaderLine, Phrase::Key("Teams.Crest." + part), Colors::InkSoft);
        addRow(part, Place::Top({864, 116}, top + 56), part == "Fill" ? AddFillOption : AddPictureOption);
        addRow(part + "Color", Place::Top({864, 96}, top + 188), AddColorOption);
        top += 296;
    }

    Button& submit = AddButton(panel, Place::Bottom({560, 136}, 56), Coral, "Common.Ok", {.Name = "SubmitButton"});
    submit.OnClick.Add(&dialog, &TeamCrestEditDialogController::ApplyCrestInfo);
    return dialog;
}

void TeamCrestEditDialogController::OnSetup()
{
    Super::OnSetup();
    _analytics->TrackTeamsEmblemCreateDialogOpen();
}

void TeamCrestEditDialogController::Setup(const TeamCrestInfo& crest)
{
    CrestInfo = _edited = crest;
    _isChanged = true;
    const auto setUp = [&](Row row, const auto& items, int id)
    { _rows[row]->Setup(items, TeamsCrestConfig::KnownId(items, id)); };
    // The patterns first, since the other rows restyle them.
    setUp(Fill, TeamsCrestConfig::FillSprites(), crest.FillId);
    setUp(FillColor, TeamsCrestConfig::FillColors(), crest.FillColorId);
    setUp(Shape, TeamsCrestConfig::ShapeSprites(), crest.ShapeId);
    setUp(ShapeColor, TeamsCrestConfig::ShapeColors(), crest.ShapeColorId);
    setUp(Icon, TeamsCrestConfig::IconSprites(), crest.IconId);
    setUp(IconColor, TeamsCrestConfig::IconColors(), crest.IconColorId);
}

void TeamCrestEditDialogController::OnSelectionChanged(Row row, int id)
{
    _isChanged = true;
    switch (row)
    {
    case Shape:
        _edited.ShapeId = id;
        return _rows[Fill]->UpdateView(
            {{"sh", TeamsCrestConfig::GetShapeSprite(id)}, {"sh_ma", TeamsCrestConfig::GetShapeMaskSprite(id)}});
    case ShapeColor:
        _edited.ShapeColorId = id;
        _rows[Shape]->UpdateView({{"co", TeamsCrestConfig::GetShapeColor(id)}});
        return _rows[Fill]->UpdateView({{"sh_co", TeamsCrestConfig::GetShapeColor(id)}});
    case Fill:
        _edited.FillId = id;
        return;
    case FillColor:
        _edited.FillColorId = id;
        return _rows[Fill]->UpdateView({{"fl_co", TeamsCrestConfig::GetFillColor(id)}});
    case Icon:
        _edited.IconId = id;
        return;
    case IconColor:
        _edited.IconColorId = id;
        return _rows[Icon]->UpdateView({{"co", TeamsCrestConfig::GetIconColor(id)}});
    }
}

void TeamCrestEditDialogController::OnLateUpdate()
{
    if (std::exchange(_isChanged, false))
        _preview->Setup(_edited);
}

void TeamCrestEditDialogController::Randomize()
{
    for (const auto& row : _rows)
        row->MoveToElementPosition(_pool->RandomSource.Range(0, row->Count()), false, RandomizeAnimationInterval)
            .HoldInput(*_inputController, *this);
}

void TeamCrestEditDialogController::ApplyCrestInfo()
{
    CrestInfo = _edited;
    CloseDialog();
}
