-- A player who uses helpers.
require "way/veteran"

-- Goes into a level with all helpers unlocked and nothing in the way.
function stuckIn(levels, options)
    comeBack(levels, options)
    enterLevel()
end

function closedLetters()
    local count = 0
    for _, word in ipairs(words()) do count = count + select(2, shown(word):gsub("_", "")) end
    return count
end

-- Taps the first closed letter of the board.
function pickFirst()
    local word = words()[1]
    pick(word, utf8.len(shown(word):match("^[^_]*")) + 1)
end

-- Uses a helper, chooses a letter if it asks for one, and waits. Returns how many letters have opened.
function help(number)
    local before = closedLetters()
    tapSoon("Hint" .. number .. "Button")
    run(0.1)
    if visible "ChooseScreen" then pickFirst() end
    run(0.8)
    return before - closedLetters()
end

local version = 0
function setConfig(name, config)
    version = version + 1
    remote(name, {version = "9." .. version, config = config})
end

-- Goes into the level and closes the seasonal event's invitation, but not the tips.
function playUpToTips()
    play()
    for _ = 1, 8 do
        run(0.5)
        pcall(tap, "CustomEventStartDialogController/CloseButton")
    end
end
