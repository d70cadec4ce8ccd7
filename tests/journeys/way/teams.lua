-- Players with an account who can join teams, and the taps that lead through the screen of the teams.
require "way/veteran"

local function device(name, options)
    options = options or {}
    local language = options.language or "en"
    options.language = language
    options.saved = {
        _ApplicationOpensCount = 3, _ApplicationVersion = 52500000, _LocaleName = language,
        _CoinsAmount = protected(options.coins or 350), _IsWelcomeGiftCollected = 1, _IsTeamsTutorialDialogShown = 1,
        _ProgressRatingScore = options.rating or 0, _Profile_UserProfile = '{"Name":"' .. name .. '"}',
        ["_l_TotalLevelId_" .. language] = protected(options.levels or 31),
    }
    options.coins, options.rating, options.levels = nil
    return options
end

local function settle()
    awaitMenu()
    dismiss()
end

function signIn(name)
    check(cloudSave(name .. " account", "sand and salt"))
    run(0.5)
    dismiss()
end

-- The first player of a new cloud, without an account yet.
function startWith(name, options)
    options = device(name, options)
    options.server, options.date = true, "2026-03-02T10:00:00"
    start(options)
    settle()
end

function newPlayer(name, options)
    player(name, device(name, options))
    settle()
    signIn(name)
end

function go(name)
    tapSoon(name)
    run(0.7)
end

function comeToTeam()
    restart()
    settle()
    run(1)
end

function found(name)
    go "CreateTab"
    fill("TeamNameField", name)
    go "CreateButton"
end

function findTeam(name)
    go "FindTab"
    fill("SearchField", name)
    run(0.3)
    go "TeamRow/JoinButton"
    go "TeamInfoDialogController/JoinButton"
end

function say(line)
    tapSoon "MessageButton"
    run(0.1)
    fill("MessageField", line)
    run(0.6)
end

function lastLine() return chat()[#chat()].text end
function toast() return visible "NotificationDialog" and text "NotificationDialog" or "" end

function leaveScreen()
    run(1)
    dismiss()
    run(1.5)
end

-- Changes a team without applying any rules.
function change(name, edit)
    local team = document("teams/" .. name)
    edit(team)
    if team.WeeklyHelp and not next(team.WeeklyHelp) then team.WeeklyHelp = nil end
    if team.Chat and not next(team.Chat) then team.Chat = nil end
    for _, entry in pairs(team.Chat or {}) do
        local helpers = entry.HelpRequest and entry.HelpRequest.Helpers
        if helpers and #helpers == 0 then entry.HelpRequest.Helpers = nil end
    end
    local count = 0
    for _ in pairs(team.Members) do count = count + 1 end
    team.TeamInfo.MembersCount = count
    setDocument("teams/" .. name, team)
    run(0.6)
end

-- A team of strangers without games, "m1" leading it.
function placeTeam(name, size, info)
    info = info or {}
    info.LeaderId, info.CreatorId, info.MembersCount = "m1", "m1", size
    local members = {}
    for i = 1, size do members["m" .. i] = {Name = "Mate " .. i, Glow = 100 * i, Avatar = {Id = i % 12}} end
    setDocument("teams/" .. name, {TeamInfo = info, Members = members})
end

-- The key of the n-th entry, a little after the journey's start.
function chatKey(n)
    return string.format("%d:00000000-0000-0000-0000-%012d", 639080424000000000 + n, n)
end

function requestOf(member, helps)
    return {MemberId = member, Type = 2, HelpRequest = {Current = helps, Max = 5, Time = "2026-03-02T10:00:00.0000000Z"}}
end
