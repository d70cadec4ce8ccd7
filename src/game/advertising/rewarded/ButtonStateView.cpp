#include "game/advertising/rewarded/ButtonStateView.h"

#include "kit/widgets/controls/ButtonLook.h"

void ButtonStateView::AddStateImage(Image& image)
{
    _stateImages.push_back(image);
}

void ButtonStateView::UpdateState(bool isAvailable)
{
    Find<ButtonLook>()->SetLooksDisabled(!isAvailable);
    for (const Ref<Image>& image : _stateImages)
        image->SetGrey(!isAvailable);
}
