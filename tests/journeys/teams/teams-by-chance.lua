-- Several games do random things at any time, over a bad network and with a wrong clock. If the server denies a write,
-- an error is logged, and the journey fails.
require "way/teams"

math.randomseed(7)
local names, teams = {"first"}, {"Gulls", "Terns"}
startWith("Player1", {coins = 90000})
signIn "Player1"
for i = 2, long() and 6 or 3 do
    names[i] = "Player" .. i
    newPlayer(names[i], {coins = 90000})
end
deviceClock(86400)

local function pick(list) return list[math.random(#list)] end
local function pickKey(map, kind)
    local keys = {}
    for key, value in pairs(map or {}) do
        if not kind or value.Type == kind then keys[#keys + 1] = key end
    end
    table.sort(keys)
    return #keys > 0 and pick(keys) or "none"
end

local function teamsOf(id)
    local found = ""
    for _, name in ipairs(teams) do
        local stored = document("teams/" .. name)
        check(not stored or stored.Members[stored.TeamInfo.LeaderId], "the leader is not a member")
        if stored and stored.Members[id] then found = found .. name end
    end
    return found
end

-- Everything that the stored teams have ever shown: who has founded one, and who has helped.
local earned, seen, start = {}, {}, {}
local function note(what, id, amount)
    if not seen[what] then seen[what], earned[id] = true, (earned[id] or 0) + amount end
end
local function watch()
    for _, name in ipairs(teams) do
        for key, entry in pairs((document("teams/" .. name) or {}).Chat or {}) do
            if entry.Message:find "System.Message5" then note(key, entry.MemberId, -300) end
            for _, helper in ipairs(entry.HelpRequest.Helpers) do note(key .. helper, helper, 2) end
        end
    end
end
for _, name in ipairs(names) do
    player(name)
    comeToTeam()
    start[name] = coins()
end

local wasRemoved = {}
for _ = 1, long() and 2000 or 150 do
    local name = pick(names)
    player(name)
    local own = team() ~= "" and document("teams/" .. team()) or {}
    local operation = pick{"found", "join", "join", "leave", "edit", "remove", "say", "ask", "help", "help", "collect"}
    local argument = operation == "remove" and pickKey(own.Members)
        or (operation == "help" or operation == "collect") and pickKey(own.Chat, 2) or pick(teams)
    if operation == "remove" then wasRemoved[argument] = true end
    if math.random(12) == 1 then cloudFails(pick{"put", "get", "delete"}, pick{"lost", "unanswered"}) end
    for _ = 1, math.random(2) do teamDoes(operation, argument) end
    for _ = 1, math.random(0, 12) do
        frame()
        watch()
    end
    check(#teamsOf(userId()) <= 5, "a player is in two teams")
    check(saved "_TeamNeedToShowKickWarningDialog" ~= 1 or wasRemoved[userId()], "player told of a false removal")
    save("_TeamNeedToShowKickWarningDialog", 0)
    local mishap = math.random(80)
    if mishap <= 2 then
        kill()
        comeToTeam()
    elseif mishap == 3 then
        online(false)
        teamDoes(operation, argument)
        run(1)
        online(true)
    elseif mishap == 4 and cloudSave(false) then
        teamDoes(operation, argument)
        run(0.5)
        -- Some requests may still be set to fail, so this can take several tries.
        local account = (name == "first" and "Player1" or name) .. " account"
        check(cloudSave(account, "sand and salt") or cloudSave(account, "sand and salt") or cloudSave(account, "sand and salt"))
        dismiss()
    end
    watch()
end

run(90)
watch()
for _, name in ipairs(names) do
    player(name)
    -- A team that could not be read at the start is read again when its button is tapped, and that may fail once more.
    for _ = 1, 2 do
        dismiss()
        go "TeamsButton"
        run(12)
    end
    check(team() == teamsOf(userId()) and not saved "_TeamPendingAction", name .. " does not know their team")
    -- Help whose answer was lost is also paid if the request has disappeared in the meantime.
    local surplus = coins() - start[name] - (earned[userId()] or 0)
    check(surplus >= 0 and surplus <= 4, name .. " has " .. surplus .. " coins too many")
    dismiss()
end
