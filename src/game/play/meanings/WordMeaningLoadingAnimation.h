#pragma once

#include "engine/drawing/text/Label.h"

class LocalizationUtils;

// Shown while a word is looked up: a magnifying glass circles over a book, and dots appear one by one after the text.
class WordMeaningLoadingAnimation : public Component
{
public:
    static WordMeaningLoadingAnimation& Build(Node& parent);

    void OnEnable() override;
    void OnUpdate(float seconds) override;

private:
    void Apply();

    Service<const LocalizationUtils> _texts;
    Ref<Node> _loupe;
    Ref<Label> _text;
    std::string _baseText;
    float _time = 0;
};
