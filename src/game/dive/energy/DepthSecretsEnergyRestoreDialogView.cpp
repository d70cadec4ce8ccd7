#include "game/dive/energy/DepthSecretsEnergyRestoreDialogView.h"

#include "kit/effects/CrossFade.h"
#include "kit/sound/SoundManager.h"
#include "kit/texts/LocalizedText.h"
#include "kit/widgets/Shapes.h"

DepthSecretsEnergyRestoreDialogView& DepthSecretsEnergyRestoreDialogView::Build(Node& panel, Node& timer)
{
    Node& node = panel.AddNode("State");
    auto& view = node.Add<DepthSecretsEnergyRestoreDialogView>();
    AddImage(node, Place::Top({808, 280}, 208), "panels/plain", Colors::TileWater);
    node.MoveToBack();
    view._outOfEnergy = AddImage(node, Place::Top({220, 220}, 238, -170), "items/energy-1");
    view._outOfEnergy->SetGrey(true);
    view._fullEnergy = AddImage(node, Place::Top({220, 220}, 238, -170), "items/energy-2");
    view._text = AddParagraph(node, Place::TopRow(170, 504, 64, 64));
    view._timer = timer;
    return view;
}

void DepthSecretsEnergyRestoreDialogView::ResetState()
{
    SetText(*_text, "Crossword.Energy.Restore.Dialog.Empty");
    _text->SetColor(Colors::Ink);
    _timer->SetOpacity(1);
    _fullEnergy->GetNode().SetActive(false);
    _outOfEnergy->GetNode().SetActive(true);
    _outOfEnergy->SetAlpha(1);
}

Sequence DepthSecretsEnergyRestoreDialogView::TrySwitchState(int newEnergy, float time)
{
    Sequence sequence;
    if (newEnergy < _maxEnergy)
        return sequence;
    return sequence
        .AppendCallback(
            this,
            [](DepthSecretsEnergyRestoreDialogView& self) { self._sounds->PlaySound(AudioName::DepthSecretsEnergyUp); })
        .Append(DoCrossFadeImage(*_outOfEnergy, *_fullEnergy, time, Ease::Linear))
        .Join(Tween::Alpha(_text, 0, time / 2))
        .Join(Tween::Fade(_timer, 0, time / 2))
        .AppendCallback(this, &DepthSecretsEnergyRestoreDialogView::ShowFullText)
        .Append(Tween::Alpha(_text, 1, time / 2));
}

void DepthSecretsEnergyRestoreDialogView::ShowFullText()
{
    SetText(*_text, "Crossword.Energy.Restore.Dialog.Full");
    _text->SetColor(Colors::KelpDeep.WithAlpha(0));
}
