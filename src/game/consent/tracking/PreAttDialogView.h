#pragma once

#include "engine/nodes/Component.h"

class Image;
class Label;
class LocalizationUtils;

// Picture and words of the panel that is shown before the system asks whether it may follow the player.
class PreAttDialogView : public Component
{
public:
    PreAttDialogView(Image& art, Label& title, Label& description);
    void Construct(const LocalizationUtils& texts) { _texts = &texts; }

    // The art is the name of a picture; without one the shield stays.
    void Setup(const std::string& artSpriteName);

private:
    const LocalizationUtils* _texts = nullptr;
    Ref<Image> _dialogArt;
    Ref<Label> _titleComponent;
    Ref<Label> _descriptionComponent;
};
