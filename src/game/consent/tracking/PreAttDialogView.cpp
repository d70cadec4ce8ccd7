#include "game/consent/tracking/PreAttDialogView.h"

#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/Shapes.h"

PreAttDialogView::PreAttDialogView(Image& art, Label& title, Label& description)
    : _dialogArt(art),
      _titleComponent(title),
      _descriptionComponent(description)
{
}

void PreAttDialogView::Setup(const std::string& artSpriteName)
{
    if (!artSpriteName.empty())
        _dialogArt->SetPicture(artSpriteName);
    _titleComponent->SetText(_texts->GetRuntimeTranslation("PreAttDialogTitle"));
    _descriptionComponent->SetText(_texts->GetRuntimeTranslation("PreAttDialogDescription"));
}
