#include "plugins/oscillations/spinmass/moments.h"

// I = mr²
double PointMoment(double mass, double distance)
{
    return mass * distance * distance;
}

// I = m(a² + b²)/12
double BoxMoment(double mass, double edge1, double edge2)
{
    return mass * (edge1 * edge1 + edge2 * edge2) / 12;
}

// I = 2mr²/3
double HollowSphereMoment(double mass, double radius)
{
    return 2 * mass * radius * radius / 3;
}

// I = 2mr²/5
double SolidBallMoment(double mass, double radius)
{
    return 2 * mass * radius * radius / 5;
}

// I = mr²/2
double CylinderMomentAlong(double mass, double radius)
{
    return mass * radius * radius / 2;
}

// I = m(3r² + l²)/12
double CylinderMomentAcross(double mass, double radius, double length)
{
    return mass * (3 * radius * radius + length * length) / 12;
}

// I = ml²/12
double RodMoment(double mass, double length)
{
    return mass * length * length / 12;
}

// I = ml²/3
double RodMomentAboutEnd(double mass, double length)
{
    return mass * length * length / 3;
}
