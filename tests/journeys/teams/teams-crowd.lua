-- Many games change one team at the same time, without the buttons that would normally enforce the rules.
require "way/teams"

local size, lines = long() and 30 or 6, long() and 20 or 3
local names = {"first"}
startWith "Player1"
signIn "Player1"
for i = 2, size + 1 do
    names[i] = "Player" .. i
    newPlayer(names[i])
end
remote("teams_config", {version = "9.0", config = {max_members_count = size, help_request_reset_time_min = 7200,
    help_request_item_type = "Hint_1", help_request_item_count = 1, help_coins_count = 2}})
run(3)

local function each(action)
    for i, name in ipairs(names) do
        player(name)
        action(i)
    end
end
local function wealth()
    local money, helpers = 0, 0
    each(function() money, helpers = money + coins(), helpers + items "Hint1" end)
    return money, helpers
end

player "first"
teamDoes("found", "Gulls")
run(0.5)
each(function(i) if i > 1 then teamDoes("join", "Gulls") end end)
run(size / 3)
local refused = 0
each(function() refused = refused + (team() == "" and 1 or 0) end)
check(refused == 1, "not exactly one player found the team full")

local money, helpers = wealth()
each(function() teamDoes("ask", "") teamDoes("ask", "") end)
for line = 1, lines do
    each(function(i) teamDoes("say", i .. " " .. line) end)
    run(size / 6)
end
local favours, most = {}, 0
for _ = 1, 200 do
    local chat, open = document("teams/Gulls").Chat, 0
    each(function()
        local me, chosen = userId(), nil
        for key, entry in pairs(chat) do
            local request = entry.HelpRequest
            if entry.Type == 2 and team() ~= "" and not chosen then
                local isOwn, hasHelped = entry.MemberId == me, table.concat(request.Helpers):find(me)
                if isOwn and request.Current >= 5 then chosen = {"collect", key} end
                if not isOwn and not hasHelped and request.Current < 5 then
                    chosen = {"help", key}
                    if not favours[me .. key] then favours[me .. key], most = true, most + 1 end
                end
            end
        end
        if not chosen then return end
        open = open + 1
        for _ = 1, 2 do teamDoes(table.unpack(chosen)) end
    end)
    if open == 0 then break end
    run(size / 10)
end
run(2)

local keys, said, chat = {}, {}, document("teams/Gulls").Chat
for key in pairs(chat) do keys[#keys + 1] = key end
table.sort(keys)
local count = 0
for _, key in ipairs(keys) do
    check(chat[key].Type ~= 2, "a request was not collected")
    if chat[key].Type == 3 then
        local author, line = chat[key].Message:match "(%d+) (%d+)"
        said[author], count = (said[author] or 0) + 1, count + 1
        check(said[author] == tonumber(line), "a line is missing, repeated or out of order")
    end
end
check(count == size * lines)
local moneyNow, helpersNow = wealth()
-- Several may help at the same moment. Each of them is paid once.
check(moneyNow >= money + size * 5 * 2 and moneyNow <= money + most * 2 and helpersNow == helpers + size)
