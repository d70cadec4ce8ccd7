-- A player who has played before.
require "way/player"

local alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/"

-- A number as the game saves levels, coins and items.
function protected(number)
    return (("TessaCove1#" .. number):gsub("..?.?", function(bytes)
        local bits, text = string.unpack(">I3", bytes .. "\0\0"), ""
        for i = 0, #bytes do
            local at = (bits >> (18 - 6 * i) & 63) + 1
            text = text .. alphabet:sub(at, at)
        end
        return text .. ("="):rep(3 - #bytes)
    end))
end

-- Starts the game with this many levels completed, 350 coins and the unlocked helpers explained, and waits for the
-- menu. The options are those of start; their saved values override these.
function comeBack(levels, options)
    options = options or {}
    local language = options.language or "en"
    local saved = {
        _ApplicationOpensCount = 3,
        _ApplicationVersion = 52500000,
        _LocaleName = language,
        _CoinsAmount = protected(350),
        _IsWelcomeGiftCollected = 1,
        _IsFreeGiftShopDialogTutorialShown = 1,
        ["_l_TotalLevelId_" .. language] = protected(levels),
    }
    for helper, opensAt in pairs{SeaHorse = 2, Crab = 15, Jellyfish = 26, Ruvuvovod = 14, DepthSecrets = 20} do
        if levels >= opensAt then saved["_IsGameElementTutorialShown_" .. helper .. "_" .. language] = 1 end
    end
    for key, value in pairs(options.saved or {}) do saved[key] = value end
    start{language = language, size = options.size, date = options.date or "2026-03-02T10:00:00", saved = saved,
        settings = options.settings, ads = options.ads, server = options.server, testMode = options.testMode}
    awaitMenu()
end

function awaitMenu()
    runUntil(function() return not visible "Splash" and screen() == "menu" end)
    run(0.2)
end

-- Kills the game and comes back to the menu, at once or at this date.
function comeAgain(date)
    kill()
    if date then clock(date) end
    restart()
    awaitMenu()
end

-- Goes from the menu into the level and closes everything in the way.
function enterLevel()
    dismiss()
    play()
    dismiss()
end

function reopen()
    comeAgain()
    enterLevel()
end

-- Solves the level and waits for the final screen, with nothing in front of it.
function finishLevel()
    solve()
    runUntil(function()
        if #dialogs() > 0 or visible "RewardScreen" then dismiss() end
        return visible "ContinueButton"
    end, 40)
    run(2)
    dismiss()
end

-- For a loop over kills: at each moment kept so far, or at every n-th, the player comes back to the menu.
function eachKill(step)
    local moment, last = 1 - (step or 1), moments()
    return function()
        moment = moment + (step or 1)
        if moment > last then return nil end
        returnTo(moment)
        awaitMenu()
        return moment
    end
end

-- Taps as soon as a finger can.
function tapSoon(name)
    runUntil(function() return pcall(tap, name) end)
end

-- Coins, helpers and spins as one text that can be compared.
function belongings()
    local all = {coins()}
    for _, item in ipairs{"Hint1", "Hint2", "Hint3", "Hint4", "FreeSpin"} do all[#all + 1] = items(item) end
    return table.concat(all, " ")
end

-- Returns a function that takes a picture and checks that every text fits. Only a long run takes pictures in all
-- languages.
function looker(language)
    return function(name)
        if language == "en" or long() then picture(name .. "-" .. language .. ".png") end
        check(#faults() == 0, name .. "-" .. language .. ": " .. table.concat(faults(), " | "))
    end
end

-- Checks that this counter does not grow over this node. Both are named by the last two parts of their paths.
function staysFree(node, counter)
    for _, fault in ipairs(overlaps{node, counter}) do
        check(not (fault:find(node, 1, true) and fault:find(counter, 1, true)), fault)
    end
end
