#include "game/aquarium/screen/AquariumViewController.h"

#include "engine/nodes/Scene.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/aquarium/tank/AquariumView.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

AquariumViewController& AquariumViewController::Build(Node& parent)
{
    Node& panel = parent.AddNode("Tank");
    // On a wide screen, fish and plants would otherwise reach into the next page.
    panel.SetMask(true);
    auto& controller = panel.Add<AquariumViewController>();
    controller._water = AddImage(panel, Place::Fill(), "scenes/water-bright").GetNode();
    return controller;
}

bool AquariumViewController::TrySwitchAquarium(AquariumId id)
{
    constexpr float soundTime = 0.3f;
    if (!_settings->IsUnlocked(id))
        return false;
    _settings->AquariumLastActive = EnumName(id);
    _switchTween.Complete();

    Sequence sequence;
    _switchTween = sequence.Append(HideAquarium())
                       .Append(ShowAquarium(id))
                       .InsertCallback(
                           soundTime, _sounds.Get(),
                           [](SoundManager& sounds) { sounds.PlaySound(AudioName::RuvuvovodFishMovement); })
                       .HoldInput(*_input, *this);
    return true;
}

Sequence AquariumViewController::HideAquarium()
{
    Sequence sequence;
    if (!_view)
        return sequence;
    OnAquariumHide(View());
    sequence.Append(_view->Hide());
    _water->SetActive(true);
    return sequence;
}

Sequence AquariumViewController::ShowAquarium(AquariumId id)
{
    return Sequence().AppendCallback(this, [id](AquariumViewController& self) { self.ShowAquariumInstant(id); });
}

void AquariumViewController::ShowAquariumInstant(AquariumId id)
{
    if (_view)
        _view->GetNode().Destroy();
    _view = GetNode().GetScene().Create<AquariumView>(GetNode(), id);
    _water->SetActive(true);
    _view->Show(true).OnComplete(_water.Get(), [](Node& water) { water.SetActive(false); });
    OnAquariumShown();
}

void AquariumViewController::SetupAquarium(AquariumId id)
{
    if (!_view)
        ShowAquariumInstant(id);
}

void AquariumViewController::OnAquariumShown()
{
    if (_view)
        OnAquariumShow(View());
}

void AquariumViewController::DestroyAquarium()
{
    _switchTween.Kill();
    if (_view)
        _view->GetNode().Destroy();
}
