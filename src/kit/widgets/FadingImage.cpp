#include "kit/widgets/FadingImage.h"

FadingImage& FadingImage::AddTo(Node& node, std::string picture)
{
    auto& result = node.Add<FadingImage>();
    result._picture = node.Add<Image>(std::move(picture));
    result._oldPicture = node.AddNode("Before").Add<Image>();
    result.OnFaded();
    return result;
}

void FadingImage::Show(std::string picture)
{
    _fading.Kill();
    OnFaded();
    _picture->SetPicture(std::move(picture));
}

void FadingImage::FadeTo(std::string picture, float seconds)
{
    if (picture == PictureName())
        return;
    _fading.Kill();
    _oldPicture->SetPicture(PictureName());
    _oldPicture->SetAlpha(1);
    _oldPicture->GetNode().SetActive(true);
    _picture->SetPicture(std::move(picture));
    _fading = Tween::Alpha(_oldPicture, 0, seconds).OnComplete(this, &FadingImage::OnFaded);
}
