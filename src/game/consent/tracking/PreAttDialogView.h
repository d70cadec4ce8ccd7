#pragma once

#include "engine/nodes/Component.h"

class Image;
class Label;
class LocalizationUtils;

// Picture and texts of the panel that explains the system's tracking question.
class PreAttDialogView : public Component
{
public:
    PreAttDialogView(Image& art, Label& title, Label& description);

    // The art is the name of a picture; without one the shield stays.
    void Setup(const std::string& artSpriteName);

private:
    Service<const LocalizationUtils> _texts;
    Ref<Image> _dialogArt;
    Ref<Label> _titleComponent;
    Ref<Label> _descriptionComponent;
};
