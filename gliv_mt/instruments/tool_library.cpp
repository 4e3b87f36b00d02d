#include "gliv_mt/instruments/tool_library.h"

#include "gliv_mt/instruments/compass.h"
#include "gliv_mt/instruments/eraser.h"
#include "gliv_mt/instruments/marker_tool.h"
#include "gliv_mt/instruments/pen.h"
#include "gliv_mt/instruments/ruler.h"
#include "gliv_mt/instruments/t_square.h"
#include "gliv_mt/instruments/text_tool.h"
#include "gliv_mt/instruments/tool_manager.h"
#include "gliv_mt/instruments/zoomer.h"

#include <utility>

template <class TTool>
static TGeTool* Make(TObj* parent)
{
    return new TTool(parent);
}

bool TToolLibrary::CreateTool(TGeToolManager* manager, uint flags, bool keyboard)
{
    const std::pair<TToolFlag, TGeTool* (*)(TObj*)> makers[] = {
        {tfPen, keyboard ? Make<TGePen2> : Make<TGePen>},
        {tfPen2, Make<TGePen2>},
        {tfRuler, keyboard ? Make<TGeRuler2> : Make<TGeRuler>},
        {tfRuler2, Make<TGeRuler2>},
        {tfCompass, keyboard ? Make<TGeDrawingCompass2> : Make<TGeDrawingCompass>},
        {tfCompass2, Make<TGeDrawingCompass2>},
        {tfEraser, Make<TGeEraserTool>},
        {tfZoom, Make<TGeZoomer>},
        {tfText, Make<TGeTextTool>},
        {tfMarker, Make<TGeMarkerTool>},
        {tfMarker2, Make<TGeMarkerTool2>},
        {tfTSquare, Make<TGeT_Square>}};
    bool addedAll = true;
    for (const auto& [flag, make] : makers)
        if (flags & flag)
            addedAll &= manager->AddTool(make(manager));
    return addedAll;
}
