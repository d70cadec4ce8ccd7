-- One player, three devices, a bad network, and everything in random order. A gain is lost only to another gain that
-- was made without it. Purchases are credited once, and in the end all devices agree.
require "way/shop"
require "way/cloud"

-- Each gain brings twice as many coins as the one before, so the number of coins tells which gains a game has.
local unit, names = 1000000, {"first", "tablet", "laptop"}
local gains, paid, history, isOnline

local function state()
    return {gains = coins() // unit, coins = coins() % unit, text = levelsPassed() .. " levels, " .. coins()}
end

-- Time passes for all devices. Every state that any of them has had is noted.
local function pass(seconds)
    for _ = 1, seconds * 5 do
        run(0.2)
        for _, name in ipairs(names) do
            player(name)
            if running() then
                local now = state()
                history[now.text] = now
            end
        end
    end
end

local function gain()
    earn(unit << gains)
    gains = gains + 1
end

local moves = {
    function() gain() end,
    function() gain() end,
    function()
        gain()
        save("_l_TotalLevelId_en", protected(levelsPassed() + 1))
        saveToCloud()
    end,
    function(name)
        dismiss()
        if not isOnline[name] then return end
        local before = #purchases()
        -- If a copy arrives from the cloud, it closes the shop.
        pcall(function()
            openShop()
            buy "coins_2"
        end)
        paid = paid + 600 * (#purchases() - before)
    end,
    function() kill() end,
    function() kill() end,
    function(name)
        isOnline[name] = not isOnline[name]
        online(isOnline[name])
    end,
    function() cloudFails("put", "unanswered") end,
    function() cloudFails(({"get", "put", "update"})[math.random(3)], "lost") end,
    function() cloudDelay(math.random(0, 3)) end,
}

comeBack(40, {server = true})
dismiss()
check(cloudSave("Ann", phrase))
for i = 2, #names do
    player(names[i], deviceAt(3))
    toMenu()
    check(cloudSave("Ann", phrase))
    run(3)
    dismiss()
end
paid = coins()

for round = 1, long() and 100 or 6 do
    math.randomseed(20 + round)
    gains, history, isOnline = 0, {}, {first = true, tablet = true, laptop = true}
    for _ = 1, 30 do
        local name = names[math.random(#names)]
        player(name)
        if not running() then
            restart()
            awaitMenu()
        elseif gains < 11 then
            moves[math.random(#moves)](name)
        end
        pass(math.random(5) == 1 and math.random(40) or math.random())
    end

    cloudDelay(0)
    for _, name in ipairs(names) do
        player(name)
        if not running() then restart() end
        online(true)
    end
    pass(90)
    local last = state()
    for _, name in ipairs(names) do
        player(name)
        dismiss()
        check(state().text == last.text, round .. ": " .. name .. " has " .. state().text .. ", another " .. last.text)
        check(state().coins == paid, round .. ": " .. state().coins .. " coins instead of " .. paid)
    end
    for _, game in pairs(history) do
        local isLost = game.gains ~= last.gains and game.gains & last.gains == last.gains and game.coins >= last.coins
        check(not isLost, round .. ": " .. game.text .. " was replaced by " .. last.text)
    end
    earn(-last.gains * unit)
    pass(60)
end
