#include "app/developer/autoplay/MainGameAutoCompleter.h"

#include "engine/layout/SafeArea.h"
#include "kit/widgets/controls/Buttons.h"

void MainGameAutoCompleterView::UpdateView(bool isActive)
{
    SetButtonKind(*Find<Button>(), isActive ? Kelp : Paper);
}

MainGameAutoCompleter& MainGameAutoCompleter::Build(Node& parent)
{
    auto& completer = parent.AddNode("AutoPlay").Add<MainGameAutoCompleter>();
    Node& panel = completer.GetNode().AddNode("Panel").Add<SafeAreaFitter>().GetNode();
    Button& button =
        AddButton(panel, Place::TopRight({168, 80}, 40, 184), Paper, std::string("Auto"), {.Name = "AutoPlayButton"});
    button.OnClick.Add(&completer, &MainGameAutoCompleter::SwitchState);
    completer._view = button.GetNode().Add<MainGameAutoCompleterView>();
    completer._panel = panel;
    panel.SetActive(false);
    return completer;
}

void MainGameAutoCompleter::Construct(std::vector<IAutoCompleteTask*> tasks)
{
    _tasks = std::move(tasks);
}

void MainGameAutoCompleter::OnEnable()
{
    _panel->SetActive(_state->IsEnabled);
    if (_state->IsEnabled)
        _view->UpdateView(_isActive);
}

void MainGameAutoCompleter::SwitchState()
{
    if (!_state->IsEnabled)
        return;
    _isActive = !_isActive;
    if (_isActive)
        _runner->StartTasks(_tasks);
    else
        _runner->StopTasks();
    _view->UpdateView(_isActive);
}
