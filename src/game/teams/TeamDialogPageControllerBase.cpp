#include "game/teams/TeamDialogPageControllerBase.h"

#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/TeamsDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/List.h"

Place TeamColumn(float top, float bottom)
{
    return {{0.5f, 0}, {0.5f, 1}, {0.5f, 0.5f}, {0, (bottom - top) / 2}, {TeamRowWidth + 80, -top - bottom}};
}

ScrollView& AddTeamList(Node& page, float top, float bottom, float spacing)
{
    return AddList(page, TeamColumn(top, bottom), spacing, {.Left = 40, .Top = 16, .Right = 40, .Bottom = 32});
}

Button& AddTeamHeaderButton(Node& page, std::string name, std::string picture)
{
    const bool isGlyph = picture.starts_with("glyphs/");
    Button& button = AddIconButton(
        page, Place::TopRight({112, 112}, 40, 64), std::move(picture), isGlyph ? Colors::Ink : Colors::White,
        isGlyph ? 60 : 76);
    button.GetNode().SetName(std::move(name));
    return button;
}

void TeamDialogPageControllerBase::SetPageActive(bool isActive)
{
    GetNode().SetActive(isActive);
    if (isActive && !_isSetuped)
        SetupPage();
}

void TeamDialogPageControllerBase::SetupPage()
{
    _teams->OnTeamDocumentChangedEvent.Add(
        this, [](TeamDialogPageControllerBase& self) { self.OnTeamDocumentChangedEvent(); });
    if (_view)
        _view->Setup(*_teams);
    _isSetuped = true;
}

void TeamDialogPageControllerBase::ResetPage()
{
    _teams->OnTeamDocumentChangedEvent.RemoveAll(this);
    _isSetuped = _isChanged = false;
}

void TeamDialogPageControllerBase::UpdatePage()
{
    if (_view)
        _view->UpdateView();
    _isChanged = false;
}

void TeamDialogPageControllerBase::UpdateVirtual(float seconds)
{
    _timer += seconds;
    if (!_isChanged || LockUpdate || _timer < UpdateInterval)
        return;
    _timer = 0;
    UpdatePage();
}

void TeamDialogPageControllerBase::AddTutorialButton()
{
    AddTeamHeaderButton(GetNode(), "InfoButton", "glyphs/question")
        .OnClick.Add(this, &TeamDialogPageControllerBase::OnTutorialButtonClick);
}

void TeamDialogPageControllerBase::OnTutorialButtonClick()
{
    _dialogs->ShowDialog<TeamsTutorialDialogController>();
}
